import { useState } from 'react';
import { client } from '@/api/client';
import { recordOf } from '@/api/errors';
import { isEarlySignOutQuestion } from '@/api/questions';
import { useAnswer } from '@/components/answers/useAnswer';
import { textKey } from '@/foundation/i18n';
import { OnBehalfDialog, type OnBehalfProps } from './OnBehalfDialog';
import { getSignOutInfo, signOutOnBehalf } from './onBehalfDocuments';
import type { Told } from './told';

export function SignOutOnBehalf(props: OnBehalfProps) {
  const { id: user_id, sign_in_id } = props.slot;
  // Whoever has read that this time is early and submits it again means it.
  const [earlyTime, setEarlyTime] = useState<string | null>();
  const info = useAnswer(getSignOutInfo, { sign_in_id, user_id }, { keeps: true });
  const offered = info.answer?.get_sign_out_info;

  async function send({ time, workplaceId, placeId }: Told) {
    const signOutInput = {
      user_id,
      sign_in_id,
      sign_out_time: time,
      location_id: workplaceId,
      sign_out_sub_location_id: placeId,
      skip_early_sign_out_validation: time === earlyTime ? 1 : 0,
    };
    try {
      const { data } = await client.mutate({ mutation: signOutOnBehalf, variables: { signOutInput } });
      return recordOf(data?.sign_out_on_behalf);
    } catch (error) {
      if (isEarlySignOutQuestion(error)) setEarlyTime(time);
      throw error;
    }
  }

  return (
    <OnBehalfDialog
      {...props}
      title="sign out on behalf"
      timeLabel={textKey('Sign Out Time')}
      info={info}
      expectedTime={offered?.expected_sign_out_time}
      workplaces={offered?.allowed_locations}
      send={send}
      step="sign_out"
      isAbout={(record) => record.sign_in_id === sign_in_id}
      askedAbout={earlyTime}
    />
  );
}
