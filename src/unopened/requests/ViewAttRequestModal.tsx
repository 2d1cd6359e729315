import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { useChange } from '@/components/answers/useChange';
import { Dialog } from '@/components/float/Dialog';
import { Tooltip } from '@/components/float/Tooltip';
import { FieldError } from '@/components/form/FieldError';
import { Labelled } from '@/components/form/Labelled';
import { sharedStyles } from '@/components/looks/styles';
import { UserText } from '@/components/looks/UserText';
import { AcceptButton, CancelButton } from '@/components/press/Buttons';
import { textKey } from '@/foundation/i18n';
import { passesGate } from '@/foundation/privileges';
import { shownDate } from '@/foundation/shownDate';
import { acceptCorrection, cancelRequest, rejectRequest } from '@/screens/requests';
import { managingRequests } from '@/screens/requests/inbound/decisions';
import { attendanceRecorded } from '@/state/actions';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { hideViewAttRequestModal } from '@/state/unsent/actions/dialogs';

/** One request for a correction, with the decision that is the viewer's. Opens by the store. */
export function ViewAttRequestModal() {
  const isOpen = useAppSelector(({ user }) => user.viewAttRequestModal.isVissible);
  return isOpen ? <ViewedRequest /> : null;
}

function ViewedRequest() {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const request = useAppSelector(({ user }) => user.viewAttRequestModalData);
  const { modalMessage } = useAppSelector(({ user }) => user.viewAttRequestModal);
  const viewer = useAppSelector(({ auth }) => auth.userProfile);
  const { employee, actual_sign_in_out: recorded } = request;
  const decides = employee?.user?.id !== viewer.id && passesGate(viewer, managingRequests);

  const decided = { id: request.id, status: request.status };
  const following = { after: () => dispatch(attendanceRecorded()), refusalTitle: 'Error' };
  const accepting = useChange(() => acceptCorrection(decided), following);
  const rejecting = useChange(() => rejectRequest(decided), following);
  const cancelling = useChange(() => cancelRequest({ id: request.id }), following);

  const close = () => dispatch(hideViewAttRequestModal());

  async function decide({ run }: Pick<typeof accepting, 'run'>) {
    if (await run()) close();
  }

  return (
    <Dialog
      // At its first opening its script may come late.
      mustBeRead
      title="view requests details"
      position="bottom"
      onClose={close}
      buttons={
        decides ? (
          <>
            <CancelButton
              title="reject"
              loading={rejecting.running}
              disabled={accepting.running}
              onPress={() => void decide(rejecting)}
            />
            <AcceptButton
              loading={accepting.running}
              disabled={rejecting.running}
              onPress={() => void decide(accepting)}
            />
          </>
        ) : (
          request.canCancel && (
            <CancelButton
              title="cancel request"
              loading={cancelling.running}
              onPress={() => void decide(cancelling)}
            />
          )
        )
      }
    >
      <View style={styles.row}>
        <UserText style={[sharedStyles.headerSemiBold, styles.name]}>{employee?.user?.name}</UserText>
        <UserText style={sharedStyles.value}>{request.req_day}</UserText>
      </View>
      <View style={styles.row}>
        <Labelled label="status">{t(request.sign_in_status ?? '')}</Labelled>
        {Number(request.from_home) !== 0 && <Text style={sharedStyles.value}>{t('work remotely')}</Text>}
      </View>
      <View style={styles.row}>
        <Time
          label="sign in time"
          asked={request.sign_in_time}
          previously={textKey('previous sign in time')}
          recorded={recorded?.actualSignIn}
        />
        <Time
          label="sign out time"
          asked={request.sign_out_time}
          previously={textKey('previous sign out time')}
          recorded={recorded?.actualSignOut}
        />
      </View>
      <Labelled label="day type">{request.day_type ? t(request.day_type) : '------'}</Labelled>
      <FieldError>{modalMessage}</FieldError>
    </Dialog>
  );
}

const timeOf = (time: string | null | undefined, format: string) =>
  time ? shownDate(time, format) : '-- : --';

interface TimeProps {
  /** Translation keys. */
  label: string;
  previously: string;
  asked: string | null | undefined;
  recorded: string | null | undefined;
}

/** The time that is asked for; a press tells the recorded one. */
function Time({ label, previously, asked, recorded }: TimeProps) {
  const { t } = useTranslation();
  return (
    <Tooltip text={`${t(previously)}  ${timeOf(recorded, 'ddd hh:mm A')}`}>
      <Labelled label={label}>{timeOf(asked, 'ddd hh:mm a')}</Labelled>
    </Tooltip>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  name: { flexShrink: 1 },
});
