import { useState } from 'react';
import { client } from '@/api/client';
import { recordOf } from '@/api/errors';
import { useAnswer } from '@/components/answers/useAnswer';
import { FormCheckBox } from '@/components/form/FormCheckBox';
import { textKey } from '@/foundation/i18n';
import { OnBehalfDialog, type OnBehalfProps, type Told } from './OnBehalfDialog';
import { getSignInInfo, signInOnBehalf } from './onBehalfDocuments';

export function SignInOnBehalf(props: OnBehalfProps) {
  const { id, date, work_timing_id, exception_id, ...slot } = props.slot;
  const { applicable_type_config_id, applicable_type_configuration } = slot;
  const [isRemote, setRemote] = useState(false);
  const asked = { work_timing_id, date, applicable_type_config_id, applicable_type_configuration };
  const info = useAnswer(getSignInInfo, { ...asked, user_id: id }, { keeps: true });
  const offered = info.answer?.get_sign_in_info;

  async function send({ time, workplaceId, placeId }: Told) {
    const signInInput = {
      ...asked,
      user_id: id,
      sign_in_time: time,
      location_id: workplaceId,
      sign_in_sub_location_id: placeId,
      from_home: offered?.from_home && isRemote ? 1 : 0,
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
      recordedTime={(record) =>
        record.applicable_type_config_id === applicable_type_config_id ? record.sign_in_time : null
      }
    >
      {offered?.from_home && (
        <FormCheckBox title="work remotely" value={isRemote} onPress={() => setRemote(!isRemote)} />
      )}
    </OnBehalfDialog>
  );
}
