/*
 * Chooses by type id how the middle of a request card looks, and draws that. Each look is a small
 * component that takes the whole request as props and leaves the wording of days and durations to
 * requestTexts. Types that differ only in name share a look, and a type without an entry falls
 * back to its plain days. The looks are drawn as elements, not called, because several use the
 * translation hook.
 */
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { RequestRecord } from '@/api/records';
import { Labelled } from '@/components/form/Labelled';
import { Calendar, Clock } from '@/components/icons/attendance';
import { Fact } from '@/components/looks/Fact';
import { sharedStyles } from '@/components/looks/styles';
import { UserText } from '@/components/looks/UserText';
import * as type from '@/foundation/requests';
import { timeText } from '@/foundation/time';
import { dayOfHours, daysText, durationText, shownDay, takenText, wordsOf } from './requestTexts';

type Details = (request: RequestRecord) => ReactNode;

const Day = ({ children }: { children: ReactNode }) => <Fact icon={<Calendar size={15} />}>{children}</Fact>;

/**
 * The request's own day goes first; time_from stands in only where req_day is null or undefined.
 */
const ownDay = ({ req_day, time_from }: RequestRecord) => shownDay(req_day ?? time_from);

const PlainDetails: Details = (request) => {
  const { t } = useTranslation();
  return <Day>{daysText(request, t)}</Day>;
};

/**
 * The plain days with the request's own words below them.
 */
const OpenDetails: Details = (request) => (
  <>
    <PlainDetails {...request} />
    <UserText style={sharedStyles.value}>{wordsOf(request)}</UserText>
  </>
);

const HalfDayDetails: Details = (request) => {
  const { t } = useTranslation();
  return (
    <View style={styles.row}>
      <Day>{ownDay(request)}</Day>
      <Fact>{t(wordsOf(request))}</Fact>
    </View>
  );
};

/**
 * Day and hours stand apart: dayOfHours names the day, which for hours after midnight can be the
 * one after req_day, and the times follow with their duration.
 */
const PermessionsDetatils: Details = (request) => {
  const { t } = useTranslation();
  const { time_from, time_to, interval_in_time } = request;
  return (
    <>
      <Day>{dayOfHours(request)}</Day>
      <Fact icon={<Clock size={15} />}>
        {`${timeText(time_from)} ~ ${timeText(time_to)} ${durationText(interval_in_time, t)}`}
      </Fact>
    </>
  );
};

const LeaveDetatils: Details = (request) => {
  const { t } = useTranslation();
  return <Day>{takenText(request, t)}</Day>;
};

const EditAttendanceDetails: Details = (request) => {
  const { t } = useTranslation();
  // Only some kinds of record carry day_type, and the check narrows the type to those; the rest
  // draw nothing. It must stay below the hook, which has to run on each render.
  if (!('day_type' in request)) return null;
  return <Fact>{`${t('day type')} ( ${t(request.day_type ?? '')} )`}</Fact>;
};

const OverTimeDetatils: Details = ({ req_day, payable_at }) => (
  <View style={styles.row}>
    <Day>{shownDay(req_day)}</Day>
    <Labelled label="payable at">{shownDay(payable_at)}</Labelled>
  </View>
);

/**
 * Keyed by type id. Partial makes a lookup possibly undefined, so the compiler keeps the fallback
 * below in place.
 */
const detailsOf: Partial<Record<string, Details>> = {
  [type.PERMISSIONS]: PermessionsDetatils,
  [type.UNPAID_PERMISSIONS]: PermessionsDetatils,
  [type.NORMAL_LEAVES]: LeaveDetatils,
  [type.UNPAID_LEAVES]: LeaveDetatils,
  [type.SICK_LEAVES]: LeaveDetatils,
  [type.DAY_OFF]: LeaveDetatils,
  [type.EDIT_ATTENDANCE]: EditAttendanceDetails,
  [type.OVERTIME]: OverTimeDetatils,
  [type.NORMAL_HALF_DAY]: HalfDayDetails,
  [type.UNPAID_HALF_DAY]: HalfDayDetails,
  [type.EMERGENCY_HALF_DAY]: HalfDayDetails,
  [type.OPEN_REQUEST]: OpenDetails,
};

/** What matters of a request, by its type. */
export function RequestDetails({ request }: { request: RequestRecord }) {
  // A request without a type looks up the empty key and is treated like an unlisted one.
  const Details = detailsOf[request.requestType?.id ?? ''] ?? PlainDetails;
  return <Details {...request} />;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'flex-start', gap: 10 },
});
