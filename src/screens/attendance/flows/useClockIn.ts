import { client } from '../../../api/client';
import { CLOCK_IN, GET_CLOCK_IN_INFO } from '../../../api/documents/attendance';
import type { ResultOf } from '../../../api/graphql';
import { localizeFns } from '../../../foundation/localize';
import { showAlert } from '../../../platform/alert';
import { placeAskedFor, recorded } from './answers';
import { mayCheckIn } from './checkOutFirst';
import { knownDeviceId } from './device';
import type { Facts, Flow, FlowContext, LoadingKey } from './flow';
import { type ClockInInput, clockInInput } from './inputs';
import { settlePlace } from './places';
import { freshFix, takePosition } from './position';
import { askAboutRemoteWork, askForClockOutTime, choosePlace, takeFace } from './steps';
import { type AttendanceHookOptions, useFlow } from './useFlow';

type ClockInContext = FlowContext<ClockInInput>;

const clockIn: Flow<ClockInContext> = {
  steps: [
    { while: 'needsInfo', take: fetchInfo },
    { while: 'withWorkplace', take: choosePlace('subLocationsModal') },
    { while: 'hasRemoteRequest', take: askAboutRemoteWork },
    { while: 'missesClockOutTime', take: askForClockOutTime },
    { until: 'hasLocation', take: takePosition },
    { until: 'skipFace', take: takeFace(reportNoPhoto) },
  ],
  send,
};

function reportNoPhoto(message: string) {
  showAlert(localizeFns('error'), message || localizeFns('something went wrong with image'));
}

async function fetchInfo({ variables }: ClockInContext) {
  const position = await freshFix();
  if (!position) return undefined;
  const { lng, lat } = position;
  const { actual_work_day_template_id: work_template_id, user_id, ...day } = variables
  const { data } = await client.query({
    query: GET_CLOCK_IN_INFO,
    variables: { ...variables, lng, lat },
  });
  return { variables: { ...variables, lng, lat }, ...rulesOf(data), mayCheckIn: mayCheckIn(variables.user_id) };
}

/** What the service asks of this clock-in. Whoever chooses a place isn't asked about remote work. */
export function rulesOf(info: Partial<ResultOf<typeof GET_CLOCK_IN_INFO>> | undefined): Facts {
  const rules = info?.get_clock_in_info;
  const place = settlePlace(rules?.allowedSpacesWithSubLocations);
  return {
    ...place,
    hasRemoteRequest: Boolean(rules?.from_home) && !place.withWorkplace,
    skipFace: !rules?.face_rekognition,
    skipFaceAtHome: !rules?.home_face_rekognition,
  };
}

async function send(context: ClockInContext): Promise<Partial<ClockInContext> | undefined> {
  const input = clockInInput(context, await knownDeviceId());
  const { data } = await client.mutate({ mutation: CLOCK_IN, variables: { input } });
  const answer = data?.clockIn;
  switch (answer?.__typename) {
    case 'GroupOfOfficesWithSubLocations':
      return placeAskedFor(answer.listOfOffices, context.place);
    case 'ForceClockOutFromCurrentLocationWithDetails':
      return { missesClockOutTime: true, skipFace: !answer.has_face_recognition };
  }
}

