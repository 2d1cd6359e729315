import type { FlexCorrectionRequest } from '@/screens/requests';
import type { ClockIn } from './dayTotals';

type Wish = Pick<FlexCorrectionRequest, 'clock_in_time' | 'clock_out_time'>;
type Worked = Pick<ClockIn, 'id' | 'clock_in_time' | 'clock_out_time'>;

const inOrder = <Work extends Wish>(work: readonly Work[]) =>
  [...work].sort((one, other) => (one.clock_in_time ?? '').localeCompare(other.clock_in_time ?? ''));

/** Work that goes on has no end yet. */
const isBefore = ({ clock_out_time: end }: Wish, { clock_in_time: start }: Wish) =>
  Boolean(end && start && end <= start);

/**
 * The correction of a clock-in, where as many wait on one day as there are clock-ins `waiting` for one. None says which it is
 * about, but what was worked first comes first in both, at about the same time. Nothing where that leaves it open.
 */
export function correctionOf<Request extends Wish>(
  clockIn: Worked,
  waiting: readonly Worked[],
  requests: readonly Request[],
) {
  if (requests.length === 1) return requests[0];
  const request = inOrder(requests)[inOrder(waiting).findIndex(({ id }) => id === clockIn.id)];
  return request && !isBefore(request, clockIn) && !isBefore(clockIn, request) ? request : undefined;
}
