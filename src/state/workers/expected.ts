import { localizeFns } from '@/foundation/localize';

/** An answer without the record that was asked for is a failure. */
export function expected<Member>(member: Member | null | undefined): Member {
  if (!member) throw new Error(localizeFns('Something went wrong'));
  return member;
}
