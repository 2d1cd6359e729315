import { useState } from 'react';
import { openCheckInQuery } from '@/api/documents/check-ins';
import { tellFailure } from '@/components/answers/tellFailure';
import { useAnswer } from '@/components/answers/useAnswer';
import { useChange } from '@/components/answers/useChange';
import { MainHeader } from '@/components/frame/MainHeader';
import { Screen } from '@/components/frame/Screen';
import { useIsInView } from '@/components/hooks/useInView';
import { PagedList } from '@/components/lists/PagedList';
import { BackButton } from '@/components/press/BackButton';
import { HasPrivileges } from '@/foundation/HasPrivileges';
import { PRIVILEGES } from '@/foundation/privileges';
import { withoutGaps } from '@/foundation/withoutGaps';
import { discard } from '@/platform/uploads';
import { NoCheckIns } from '../NoCheckIns';
import { usePositionStep } from '../position';
import { RoundButton } from '../RoundButton';
import { useWaits } from '../useWaits';
import { AnswerModal } from './AnswerModal';
import { OpenCheckInCard } from './OpenCheckInCard';
import { type Draft, type OpenCheckInInput, openCheckInInput } from './openCheckIn';
import { prepareDraft } from './prepareDraft';
import { sendOpenCheckIn } from './sendOpenCheckIn';

interface Filled {
  input: OpenCheckInInput;
  onRecorded: () => void;
}

/** Check-ins outside any shift. */
export function OpenCheckInsScreen() {
  const { answer, loading, error, askedAt, refresh } = useAnswer(openCheckInQuery, {}, { renews: true });
  const [draft, setDraft] = useState<Draft | null>(null);
  const waitsForList = useWaits(loading);
  const withPosition = usePositionStep();
  const isInView = useIsInView();
  const profile = answer?.profile;
  const checkIns = withoutGaps(profile?.openCheckIns);

  async function send({ input, onRecorded }: Filled) {
    await sendOpenCheckIn(input).finally(() => setDraft(null));
    onRecorded();
    discard(withoutGaps(input.open_check_in_files));
  }
  // The new row is what tells that it counted: nobody is free to check in once more before that.
  const sending = useChange(send, { after: refresh, afterRefusal: true, title: 'Error' });

  const handleCheckin = () =>
    withPosition(async (position) => {
      if (!position) return;
      try {
        setDraft(await prepareDraft(position, isInView));
      } catch (failure) {
        if (isInView()) tellFailure(failure, 'Error');
      }
    });

  return (
    <Screen
      header={
        <>
          <MainHeader title="open Check-ins" leftButton={<BackButton />} />
          {Boolean(profile?.attendance_profile?.open_checkin) && (
            <HasPrivileges reqireMain={[PRIVILEGES.SEND_OPEN_CHECK_IN]}>
              <RoundButton
                title="Check In"
                onPress={handleCheckin}
                loading={sending.running || waitsForList}
              />
            </HasPrivileges>
          )}
        </>
      }
    >
      <PagedList
        list={{ rows: checkIns, loading: loading ? 'first' : null, error, askedAt, refresh }}
        renderItem={({ item }) => <OpenCheckInCard checkIn={item} />}
        header={!loading && !error && checkIns.length === 0 ? <NoCheckIns /> : null}
        empty=""
      />
      {draft && (
        <AnswerModal
          openCheckInForm={draft.form}
          recorded={checkIns.map(({ id }) => id)}
          loading={sending.running}
          dismiss={() => setDraft(null)}
          handleSubmit={(filled, onRecorded) =>
            sending.run({ input: openCheckInInput(draft, filled), onRecorded })
          }
        />
      )}
    </Screen>
  );
}
