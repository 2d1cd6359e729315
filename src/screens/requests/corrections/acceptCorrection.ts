import { localizeFns } from '@/foundation/localize';
import { acceptRequest } from '../inbound/decide';

/** Throws the reason of a refusal, also where only other times would be accepted. */
export async function acceptCorrection(acceptance: Parameters<typeof acceptRequest>[0]) {
  const answer = await acceptRequest(acceptance);
  if (answer !== true && answer.__typename === 'EditAttendanceAndAcceptRequestException') {
    throw new Error(answer.messageForEdit || localizeFns('Something went wrong'));
  }
}
