import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { AttachmentsInput } from '@/components/attachments/AttachmentsInput';
import { FileLinks } from '@/components/attachments/FileLinks';
import { Dialog } from '@/components/float/Dialog';
import { Labelled } from '@/components/form/Labelled';
import { colors, sharedStyles } from '@/components/looks/styles';
import { UserText } from '@/components/looks/UserText';
import { AcceptButton, Button, CancelButton } from '@/components/press/Buttons';
import { PRIVILEGES, passesGate } from '@/foundation/privileges';
import { shownDate } from '@/foundation/shownDate';
import { useAppSelector } from '@/state/hooks';
import { useAttached } from '../inbound/useAttached';
import type { ReviewEditAttendanceProps } from './props';
import { RecordedTimes } from './RecordedTimes';

const decidesGate = {
  reqireMain: [PRIVILEGES.MANAGE_EMPLOYEE_REQUESTS, PRIVILEGES.MANAGE_EMPLOYEE_ATTENDANCE],
  allowBP: true,
};

/** A request for a correction beside the attendance it would replace, with the decision that is the viewer's. */
export function ReviewEditAttendance({
  close,
  accept,
  cancel,
  isEmp = true,
  ...request
}: ReviewEditAttendanceProps) {
  const { t } = useTranslation();
  const mayDecide = useAppSelector(({ auth }) => passesGate(auth.userProfile, decidesGate));
  const { input, leave, submit } = useAttached(request, { about: request.employee?.user?.name, close });
  const { id, sign_in_office_name, sign_out_office_name, actual_sign_in_out: actual } = request;
  const offices = { startOffice: sign_in_office_name, endOffice: sign_out_office_name };
  const recorded = [{ start: actual?.actualSignIn, end: actual?.actualSignOut, ...offices }];
  const wished = { start: request.sign_in_time, end: request.sign_out_time, ...offices };
  const decides = isEmp && mayDecide && accept;

  return (
    <Dialog
      title={isEmp ? 'accept edit attendance' : 'edit attendance Request'}
      onClose={leave}
      buttons={
        decides ? (
          <>
            <CancelButton onPress={leave} />
            <AcceptButton title="submit" onPress={() => void submit(accept)} />
          </>
        ) : (
          id &&
          cancel && (
            <Button
              title="cancel request"
              backgroundColor={colors.track}
              style={styles.wide}
              onPress={() => void cancel(id)}
            />
          )
        )
      }
    >
      {isEmp && <UserText style={sharedStyles.headerSemiBold}>{request.employee?.user?.name}</UserText>}
      <Section>
        <Labelled label="date">{request.req_day && shownDate(request.req_day)}</Labelled>
      </Section>
      <Section>
        <RecordedTimes label="old attendance" date={request.req_day} work={recorded} />
        <RecordedTimes
          label="new attendance"
          date={request.req_day}
          work={[wished]}
          recorded={recorded}
          noEnd=""
        />
      </Section>
      <Section>
        <Labelled label="day type">{request.day_type && t(request.day_type)}</Labelled>
        {Number(request.from_home) ? (
          <Text style={sharedStyles.value}>
            {t('from home')} ({t(Number(request.from_field) ? 'from field' : 'from_home')})
          </Text>
        ) : null}
        <FileLinks files={request.documents?.map((document) => document?.file)} />
      </Section>
      {decides && <AttachmentsInput {...input} />}
    </Dialog>
  );
}

const Section = ({ children }: { children: ReactNode }) => <View style={styles.section}>{children}</View>;

const styles = StyleSheet.create({
  section: { gap: 12, paddingTop: 12, borderTopWidth: 1, borderTopColor: colors.track },
  wide: { flex: 1 },
});
