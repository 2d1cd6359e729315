/*
 * Lists the employees' bonuses or deductions under the present filter, and offers delete and edit
 * on records whose payment_status is exactly 'Unpaid'. The filter is turned into query variables
 * once per render, and the same variables go along with a record that is deleted or edited, so
 * that it can be looked up in the list it came from. Deleting is handed to the parent, which asks
 * first, while editing opens the form above.
 */
import { StyleSheet } from 'react-native';
import { usersBonusQuery } from '@/api/documents/pay';
import type { BonusRecord } from '@/api/records';
import { useIsSaving } from '@/components/form/entries';
import { DeleteIcon, EditIcon } from '@/components/icons/actions';
import { PagedList, usePagedList } from '@/components/lists/PagedList';
import type { Page } from '@/components/lists/pager';
import { colors } from '@/components/looks/styles';
import { openAbove } from '@/components/navigate';
import { Button } from '@/components/press/Buttons';
import { editsOf, adjustments as entries, kindOf } from '../adjustmentEntries';
import { type AdjustmentsFilter, listVariables } from './adjustmentsFilter';
import { BonusCard } from './BonusCard';
import type { ChosenAdjustment } from './deleteAdjustment';

interface BonusTabProps {
  /** Stays the same as long as the list lives. */
  isBonus: boolean;
  filter: AdjustmentsFilter;
  /** Turns the days of the filter to the month beside them. */
  onTurn: (by: -1 | 1) => void;
  isDeleting: (adjustment: ChosenAdjustment) => boolean;
  /** Asks before the record goes. */
  askToDelete: (adjustment: ChosenAdjustment) => void;
}

/** The employees' bonuses or deductions. */
export function BonusTab({ isBonus, filter, onTurn, isDeleting, askToDelete }: BonusTabProps) {
  const listed = listVariables(isBonus, filter);
  // The query answers with a field for each kind, and isBonus picks the one to page through. It
  // has to agree with listed, where the input of the other kind is null.
  const adjustments = usePagedList(
    usersBonusQuery,
    (answer): Page<BonusRecord> | null | undefined => (isBonus ? answer.usersBonus : answer.usersDeductions),
    listed,
  );

  // Asked per card with the key that editsOf makes of kind and id, so a save shows at the edit
  // button of its own record.
  const isCorrecting = useIsSaving(entries);
  // Takes listed as it is in this render, so a question that is already open keeps the variables
  // its record was found with, even if the filter changes.
  const chosen = (record: BonusRecord): ChosenAdjustment => ({
    __typename: kindOf(isBonus),
    id: record.id ?? '',
    record,
    listed,
  });

  return (
    <PagedList
      list={adjustments}
      period={filter}
      onTurn={onTurn}
      renderItem={({ item }) => (
        <BonusCard
          bonusData={item}
          isBonus={isBonus}
          actions={
            item.payment_status === 'Unpaid' && (
              <>
                <Button
                  title="delete"
                  icon={<DeleteIcon />}
                  backgroundColor={colors.track}
                  style={styles.action}
                  loading={isDeleting(chosen(item))}
                  onPress={() => askToDelete(chosen(item))}
                />
                <Button
                  title="edit"
                  icon={<EditIcon />}
                  backgroundColor={colors.track}
                  style={styles.action}
                  loading={isCorrecting(editsOf(isBonus, item.id))}
                  onPress={() => openAbove('addNew', { isBonus, editForm: item, listed })}
                />
              </>
            )
          }
        />
      )}
    />
  );
}

/**
 * With flex 1 on both, delete and edit share the row equally.
 */
const styles = StyleSheet.create({ action: { flex: 1 } });
