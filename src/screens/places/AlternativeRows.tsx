import type { ComponentType } from 'react';
import { useTranslation } from 'react-i18next';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { FormCheckBox } from '@/components/form/FormCheckBox';
import { useComesIntoView } from '@/components/form/marks';
import { useAllowCostCenter } from '@/components/hooks/companySettings';
import { DeleteIcon } from '@/components/icons/actions';
import { colors, sharedStyles } from '@/components/looks/styles';
import { IconButton } from '@/components/press/IconButton';
import { RecordSelect } from '@/components/select/RecordSelect';
import { NO_NUMBER } from '@/foundation/amounts';
import { type AlternativeWorkTimingRow, isWeightWrong } from './alternativeTimings';
import type { Workplaces } from './PlaceChoice';
import type { SignPlaces } from './signPlaces';

export interface WeightProps {
  /** As typed. */
  value: string;
  onChange: (weight: string) => void;
  error?: string;
}

export interface PlacesProps {
  places: Partial<SignPlaces>;
  change: (changes: Partial<SignPlaces>) => void;
  workPlaces: Workplaces;
  isDayOff?: boolean;
  isChecked?: boolean;
}

/** How a form asks for an alternative. */
export interface AlternativeLook {
  /** Translation keys; a field with a label has it above. */
  timing: { label?: string; placeholder: string };
  halfDays: string;
  firstHalf: { label?: string; placeholder: string };
  secondHalf: { label?: string; placeholder: string };
  /** Said under a timing that is missing; without it the field is marked alone. */
  missing?: string;
  /** Whatever the company's settings. */
  hasCostCenter?: boolean;
  Weight: ComponentType<WeightProps>;
  Places: ComponentType<PlacesProps>;
  style?: StyleProp<ViewStyle>;
}

export interface AlternativeRowsProps {
  rows: readonly AlternativeWorkTimingRow[];
  /** Receives the whole new list. */
  onChange: (rows: AlternativeWorkTimingRow[]) => void;
  /** Each row has a weight and half days. */
  treat_as_normal: boolean;
  normalWorkTimingsMenu: Workplaces;
  halfWorkTimingsMenu: Workplaces;
  costCentersOptions: Workplaces;
  workPlaces: Workplaces;
  /** Work on a day off has no default location. */
  isDayOff?: boolean;
  /** Marks what is missing or can't be read. */
  isChecked?: boolean;
}

/** The other timings that may be worked instead of a shift's own, one card each. */
export function AlternativeRows({
  rows,
  onChange,
  added,
  ...rest
}: AlternativeRowsProps & {
  look: AlternativeLook;
  /** The position of the row that was added last. */
  added: number | undefined;
}) {
  const { t } = useTranslation();
  return rows.map((row, position) => {
    const title = `${t('alternative timing')} #${position + 1}`;
    return (
      <Alternative
        key={title}
        {...rest}
        title={title}
        isNew={position === added}
        row={row}
        change={(changes) =>
          onChange(rows.map((other, place) => (place === position ? { ...row, ...changes } : other)))
        }
        remove={() => onChange(rows.filter((_, place) => place !== position))}
      />
    );
  });
}

interface AlternativeProps extends Omit<AlternativeRowsProps, 'rows' | 'onChange'> {
  look: AlternativeLook;
  title: string;
  isNew: boolean;
  row: AlternativeWorkTimingRow;
  change: (changes: Partial<AlternativeWorkTimingRow>) => void;
  remove: () => void;
}

function Alternative({ look, title, isNew, row, change, remove, ...offered }: AlternativeProps) {
  const { t } = useTranslation();
  const { allowCostCenter } = useAllowCostCenter();
  const { isChecked, isDayOff, treat_as_normal } = offered;
  const isTimingMissing = isChecked && !row.work_timing;
  const { Weight, Places } = look;
  const timing = useComesIntoView(isNew);

  return (
    <View role="group" aria-label={title} style={[styles.card, look.style]}>
      <View style={styles.heading}>
        <Text style={sharedStyles.label}>{title}</Text>
        <IconButton
          icon={<DeleteIcon color={colors.danger} />}
          label={`${t('delete')}: ${title}`}
          onPress={remove}
        />
      </View>
      <View ref={timing} collapsable={false}>
        <RecordSelect
          {...look.timing}
          data={offered.normalWorkTimingsMenu}
          searchable
          isWrong={isTimingMissing}
          error={isTimingMissing ? look.missing : undefined}
          value={row.work_timing}
          onChange={(id) => change({ work_timing: id })}
        />
      </View>
      {treat_as_normal && (
        <>
          <Weight
            value={String(row.weight ?? '')}
            onChange={(weight) => change({ weight })}
            error={isChecked && isWeightWrong(row) ? NO_NUMBER : undefined}
          />
          <FormCheckBox
            title={look.halfDays}
            value={row.allow_half_days}
            onPress={() => change({ allow_half_days: !row.allow_half_days })}
          />
        </>
      )}
      {treat_as_normal && row.allow_half_days && (
        <>
          <RecordSelect
            {...look.firstHalf}
            data={offered.halfWorkTimingsMenu}
            value={row.first_half_work_timing}
            onChange={(id) => change({ first_half_work_timing: id })}
          />
          <RecordSelect
            {...look.secondHalf}
            data={offered.halfWorkTimingsMenu}
            value={row.second_half_work_timing}
            onChange={(id) => change({ second_half_work_timing: id })}
          />
        </>
      )}
      {(look.hasCostCenter || allowCostCenter) && (
        <RecordSelect
          label="cost center"
          data={offered.costCentersOptions}
          placeholder="select cost center"
          value={row.cost_center}
          onChange={(id) => change({ cost_center: id })}
          onClear={() => change({ cost_center: null })}
        />
      )}
      <Text style={sharedStyles.label}>{t('Locations')}</Text>
      <FormCheckBox
        title="apply default location settings"
        value={row.applyDefaultLocationSettings}
        onPress={() => change({ applyDefaultLocationSettings: !row.applyDefaultLocationSettings })}
      />
      {!row.applyDefaultLocationSettings && (
        <Places
          places={row}
          change={change}
          workPlaces={offered.workPlaces}
          isDayOff={isDayOff}
          isChecked={isChecked}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 10 },
  card: { gap: 10, padding: 12, borderWidth: 1, borderColor: colors.cardBorder, borderRadius: 10 },
});
