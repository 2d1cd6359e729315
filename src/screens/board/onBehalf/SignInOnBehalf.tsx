import { client } from '@/api/client';
import { recordOf } from '@/api/errors';
import { useAnswer } from '@/components/answers/useAnswer';
import { textKey } from '@/foundation/i18n';
import { OnBehalfDialog, type OnBehalfProps } from './OnBehalfDialog';
import { getSignInInfo, signInOnBehalf } from './onBehalfDocuments';
import type { Told } from './told';

export function SignInOnBehalf(props: OnBehalfProps) {
  const { id, date, work_timing_id, exception_id, ...slot } = props.slot;
  const { applicable_type_config_id, applicable_type_configuration } = slot;
  const asked = { work_timing_id, date, applicable_type_config_id, applicable_type_configuration };
  const info = useAnswer(getSignInInfo, { ...asked, user_id: id }, { keeps: true });
  const offered = info.answer?.get_sign_in_info;

  async function send({ time, workplaceId, placeId, isRemote }: Told) {
    const signInInput = {
      ...asked,
      user_id: id,
      sign_in_time: time,
      location_id: workplaceId,
      sign_in_sub_location_id: placeId,
      from_home: isRemote ? 1 : 0,
      exception_id,
    };
    const { data } = await client.mutate({ mutation: signInOnBehalf, variables: { signInInput } });
    return recordOf(data?.sign_in_on_behalf);
  }

  return (
    <OnBehalfDialog
      {...props}
      title="sign in on behalf"
      timeLabel={textKey('Sign In Time')}
      info={info}
      expectedTime={offered?.expected_sign_in_time}
      workplaces={offered?.allowed_locations}
      send={send}
      step="sign_in"
      isAbout={(record, { isRemote }) =>
        record.applicable_type_config_id === applicable_type_config_id &&
        (Number(record.from_home) === 1) === isRemote
      }
      mayWorkRemotely={Number(offered?.from_home) === 1}
    />
  );
}
