/*
 * Shows one claim as a card and, while it is pending, lets those with the privilege accept or
 * reject it there. The date, the payroll box and the cost centre are held in the card until a
 * button sends them to the store with the claim's id and the list's filter. Which button is busy
 * comes back from the store.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import type { ClaimsQuestion } from '@/api/wrappers/claims';
import { DatePicker } from '@/components/dates/DatePicker';
import { Dialog } from '@/components/float/Dialog';
import { FormCheckBox } from '@/components/form/FormCheckBox';
import { Labelled } from '@/components/form/Labelled';
import { Card } from '@/components/looks/Card';
import { colors, sharedStyles } from '@/components/looks/styles';
import { UserText } from '@/components/looks/UserText';
import { DecisionButtons } from '@/components/press/DecisionButtons';
import { GlyphButton } from '@/components/press/GlyphButton';
import { RecordSelect } from '@/components/select/RecordSelect';
import { inOneAmount } from '@/foundation/amounts';
import { HasPrivileges } from '@/foundation/HasPrivileges';
import { PRIVILEGES } from '@/foundation/privileges';
import { shownDate } from '@/foundation/shownDate';
import { nameShorten } from '@/foundation/text';
import { withoutGaps } from '@/foundation/withoutGaps';
import { acceptClaimRequestAction, rejectClaimRequestAction } from '@/state/actions/claims';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { type Claim, isPending } from '@/state/user/claims';
import { Reason } from './Reason';

interface EmployeeClaimRequestItemProps {
  claim: Claim;
  /** Those of the list. */
  filter: ClaimsQuestion['filter'];
  /**
   * Not used for drawing; it only goes along with the decision.
   */
  filterStatus: number;
  /**
   * Without options the choice of a cost centre is not drawn, and accepting sends `null` for it.
   */
  costCentersOptions?: readonly { id: string | null; name: string | null }[];
}

/**
 * Edge colours by status in lower case: "Paid" is looked up as "paid" and gives #009efb. Other
 * statuses, and a missing one, get #ff6600.
 */
const edges: Partial<Record<string, string>> = { pending: '#ffb700', paid: '#009efb' };

/** A claim that is decided on its own card. */
export function EmployeeClaimRequestItem({
  claim,
  filter,
  filterStatus,
  costCentersOptions = [],
}: EmployeeClaimRequestItemProps) {
  const dispatch = useAppDispatch();
  // Both hold ids of claims, so a decision under way marks the buttons of its own card and not
  // those of the others.
  const { acceptSelectedClaimRequest, rejectSelectedClaimRequest } = useAppSelector(({ user }) => user);
  // An empty text means that no date was picked; the decision sends `null` for it.
  const [payableAt, setPayableAt] = useState('');
  // The box asks the opposite of what is sent: ticked here means `false` in the decision.
  const [isLeftOut, setLeftOut] = useState(false);
  const [costCenter, setCostCenter] = useState<string | null>(null);
  const [areFilesOpen, setFilesOpen] = useState(false);

  const files = withoutGaps(claim.files);
  const isUndecided = isPending(claim);
  // The arguments that both actions share, in the order they take them; `as const` keeps the tuple
  // so that it can be spread. Claim "7" with no date and the box ticked gives "7", the filter, the
  // status, null, false. Accepting adds the cost centre at the end.
  const decision = [claim.id, filter, filterStatus, payableAt || null, !isLeftOut] as const;

  // A missing amount counts as 0, and `trim` takes off the blank that a missing currency symbol
  // leaves: "0 " becomes "0". The dialog with the files is mounted only while open, so its images
  // are not rendered before.
  return (
    <Card style={[styles.card, { borderStartColor: edges[claim.status?.toLowerCase() ?? ''] ?? '#ff6600' }]}>
      <View style={styles.row}>
        <UserText style={[sharedStyles.headerSemiBold, styles.share]}>
          {nameShorten(claim.user?.name) ?? '--'}
        </UserText>
        {files.length > 0 && (
          <GlyphButton name="file" label="files" color={colors.text} onPress={() => setFilesOpen(true)} />
        )}
      </View>
      <View style={styles.row}>
        <Labelled label="incurred at" style={styles.share}>
          {shownDate(claim.incurred_at, 'DD/MM/YYYY')}
        </Labelled>
        {!isUndecided && (
          <Labelled label="payable at" style={styles.share}>
            {shownDate(claim.payroll_at, 'DD/MM/YYYY')}
          </Labelled>
        )}
        <Labelled label="Amount" style={styles.share}>
          {inOneAmount(`${claim.amount ?? 0} ${claim.currency?.symbol ?? ''}`.trim())}
        </Labelled>
      </View>
      {isUndecided && (
        <DatePicker label="payable at" format="DD/MM/YYYY" value={payableAt} onChange={setPayableAt} />
      )}
      <Reason>{claim.reason}</Reason>
      {isUndecided && (
        <HasPrivileges reqireMain={[PRIVILEGES.MANAGE_CLAIM_REQUESTS]} allowBP>
          <FormCheckBox
            title="Don't include in payroll"
            value={isLeftOut}
            onPress={() => setLeftOut(!isLeftOut)}
          />
          {costCentersOptions.length > 0 && (
            <RecordSelect
              placeholder="select cost center"
              searchable
              data={costCentersOptions}
              value={costCenter}
              onChange={setCostCenter}
            />
          )}
          <DecisionButtons
            accept="accept"
            isAccepting={acceptSelectedClaimRequest.includes(claim.id)}
            isRejecting={rejectSelectedClaimRequest.includes(claim.id)}
            onAccept={() => dispatch(acceptClaimRequestAction(...decision, costCenter))}
            onReject={() => dispatch(rejectClaimRequestAction(...decision))}
          />
        </HasPrivileges>
      )}
      {areFilesOpen && (
        <Dialog title="files" onClose={() => setFilesOpen(false)}>
          {files.map(({ id, path }) => (
            <Image key={id} source={{ uri: path ?? '' }} resizeMode="contain" style={styles.file} />
          ))}
        </Dialog>
      )}
    </Card>
  );
}

/**
 * The card sets only the width of its starting edge, as the colour depends on the status; `share`
 * gives the details of a row equal widths.
 */
const styles = StyleSheet.create({
  card: { borderStartWidth: 4 },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 10 },
  share: { flex: 1 },
  file: { width: 250, height: 250, alignSelf: 'center' },
});
