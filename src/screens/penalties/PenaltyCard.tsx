import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { useIsSaving } from '@/components/form/entries';
import { EditIcon } from '@/components/icons/actions';
import { Card } from '@/components/looks/Card';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { PersonRow } from '@/components/people/PersonRow';
import { IconButton } from '@/components/press/IconButton';
import { HasPrivileges } from '@/foundation/HasPrivileges';
import { PRIVILEGES } from '@/foundation/privileges';
import { shownDate } from '@/foundation/shownDate';
import { textStart } from '@/platform/direction';
import type { PenaltiesAsked } from './changePenalty';
import { amountText, changedPenalties, isApplied, keyOf, type PenaltyRecord } from './penalty';
import { SwitchButton } from './SwitchButton';

const toChange = [PRIVILEGES.APPLY_REVERT_PENALTIES];

interface PenaltyCardProps {
  data: PenaltyRecord;
  /** The list, which is fetched again once the penalty has changed. */
  list?: { asked: PenaltiesAsked; refetch: () => unknown };
  handelEditPenalty?: () => void;
  /** Without the employee and without what only others may do. */
  isSelf?: boolean;
}

export function PenaltyCard({ data, list, handelEditPenalty, isSelf = false }: PenaltyCardProps) {
  const { t } = useTranslation();
  const isSaving = useIsSaving(changedPenalties);
  const user = data.employee?.user;
  const isEditable = data.deducted_from === 'Salary' && isApplied(data);

  return (
    <Card>
      {!isSelf && (
        <PersonRow
          person={user ?? { name: null }}
          detail={user?.position?.name}
          end={
            isEditable && (
              <HasPrivileges reqireMain={toChange} allowBP>
                <IconButton
                  icon={<EditIcon />}
                  label="edit"
                  loading={isSaving(keyOf(data))}
                  onPress={() => handelEditPenalty?.()}
                />
              </HasPrivileges>
            )
          }
        />
      )}
      <View style={styles.line}>
        <Text style={styles.amount}>{amountText(data, t)}</Text>
        {data.deducted_from && (
          <Text style={styles.source}>{t(`from ${data.deducted_from.toLowerCase()}`)}</Text>
        )}
      </View>
      <View style={styles.line}>
        <Text style={styles.reason}>{t(data.penalty_reason ?? '--')}</Text>
        {data.date && <Text style={styles.date}>{shownDate(data.date)}</Text>}
      </View>
      {!isSelf && list && data.canApply && (
        <HasPrivileges reqireMain={toChange} allowBP>
          <SwitchButton penalty={data} {...list} />
        </HasPrivileges>
      )}
    </Card>
  );
}

const caption = { textAlign: textStart, textTransform: 'capitalize' } as const;

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: 10 },
  amount: { ...typeface('semiBold', 15, colors.dark), ...caption },
  source: {
    ...typeface('regular', 12, colors.text),
    paddingHorizontal: 12,
    paddingVertical: 3,
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: colors.track,
  },
  reason: { ...typeface('regular', 14, colors.text), ...caption, flexShrink: 1 },
  date: typeface('regular', 13, colors.muted),
});
