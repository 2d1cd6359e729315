import { Card } from '@/components/looks/Card';
import { Fact } from '@/components/looks/Fact';
import { StatusChip } from '@/components/looks/StatusChip';
import { PersonRow } from '@/components/people/PersonRow';
import { shownDate } from '@/foundation/shownDate';
import { timeText } from '@/foundation/time';
import { PunchLine } from '@/screens/days';

interface SignInLogProps {
  date?: string | null;
  /** Unknown to a fingerprint device. */
  employee?: { name?: string | null } | null;
  /** Says why a day has no times. */
  status?: string | null;
  sign_in_time?: string | null;
  sign_out_time?: string | null;
  punch_time?: string | null;
  location?: { name?: string | null } | null;
}

/** A sign-in, or a punch of a fingerprint device. */
export function SignInLog({ date, employee, status, sign_in_time, sign_out_time, ...punch }: SignInLogProps) {
  if (!employee) {
    return (
      <Card>
        <Fact>{shownDate(date)}</Fact>
        <PunchLine {...punch} />
      </Card>
    );
  }
  const times = `${timeText(sign_in_time)} - ${timeText(sign_out_time) || '_ _ : _ _'}`;
  return (
    <Card>
      <PersonRow
        person={employee}
        detail={shownDate(date)}
        end={sign_in_time ? <Fact>{times}</Fact> : status && <StatusChip status={status} />}
      />
    </Card>
  );
}
