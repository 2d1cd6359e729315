import { useQuery } from '@apollo/client/react';
import { useEffect, useState } from 'react';
import { client } from '../../../api/client';
import { OPEN_CHECKIN_MUTATION, openCheckInQuery } from '../../../api/documents/check-ins';
import { reasonOf } from '../../../api/errors';
import { BackButton } from '../../../components/BackButton';
import { PagedList } from '../../../components/lists/PagedList';
import { MainHeader } from '../../../components/MainHeader';
import { Screen } from '../../../components/Screen';
import { HasPrivileges } from '../../../foundation/HasPrivileges';
import { localizeFns } from '../../../foundation/localize';
import { PRIVILEGES } from '../../../foundation/privileges';
import { withoutGaps } from '../../../foundation/withoutGaps';
import { showAlert } from '../../../platform/alert';
import { NoCheckIns } from '../NoCheckIns';
import { usePositionStep } from '../position';
import { RoundButton } from '../RoundButton';
import { AnswerModal } from './AnswerModal';
import { OpenCheckInCard } from './OpenCheckInCard';
import { type Draft, type FilledForm, openCheckInInput } from './openCheckIn';
import { prepareDraft } from './prepareDraft';

const tellReason = (error: unknown) => showAlert(localizeFns('Error'), reasonOf(error));

/** Check-ins outside any shift. */
export function OpenCheckInsScreen() {
  const { data, loading, error, refetch } = useQuery(openCheckInQuery);
  const [draft, setDraft] = useState<Draft | null>(null);
  const withPosition = usePositionStep();
  const checkIns = withoutGaps(data?.profile?.openCheckIns);

  useEffect(() => {
    if (error) tellReason(error);
  }, [error]);

  // A failure is told above.
  const refresh = () => refetch().catch(() => {});

  const handleCheckin = () =>
    withPosition(async (position) => {
      if (position) setDraft((await prepareDraft(position).catch(tellReason)) ?? null);
    });

  async function handleSubmit(draft: Draft, filled: FilledForm) {
    try {
      const input = openCheckInInput(draft, filled);
      await client.mutate({ mutation: OPEN_CHECKIN_MUTATION, variables: { input } });
      refresh();
    } catch (failure) {
      tellReason(failure);
    }
    // Whoever closed the dialog meanwhile may have begun the next one.
    setDraft((present) => (present === draft ? null : present));
  }

  return (
    <Screen
      header={
        <>
          <MainHeader title="open Check-ins" leftButton={<BackButton />} />
          {data?.profile?.attendance_profile?.open_checkin && (
            <HasPrivileges reqireMain={[PRIVILEGES.SEND_OPEN_CHECK_IN]}>
              <RoundButton title="Check In" onPress={handleCheckin} />
            </HasPrivileges>
          )}
        </>
      }
    >
      <PagedList
        list={{ rows: checkIns, loading: loading ? 'first' : null, error, refresh }}
        renderItem={({ item }) => <OpenCheckInCard checkIn={item} />}
        header={!loading && !error && checkIns.length === 0 ? <NoCheckIns /> : null}
        empty=""
      />
      {draft && (
        <AnswerModal
          openCheckInForm={draft.form}
          dismiss={() => setDraft(null)}
          handleSubmit={(filled) => handleSubmit(draft, filled)}
        />
      )}
    </Screen>
  );
}
