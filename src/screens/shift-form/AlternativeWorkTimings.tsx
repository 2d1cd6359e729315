/*
 * Lists the alternative timings of a shift as numbered cards and turns each edit into a whole new
 * list for the parent. The rows live with the parent and nothing of them is kept here: a card
 * reports a partial change, the list component merges it into the row at that position, and the
 * result comes back as new rows. The menus and flags pass through the list component untouched to
 * each card. The location part of a card is handed on to AssignmentWorkPlaces, which reports
 * through the same change function.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { FormCheckBox } from '@/components/form/FormCheckBox';
import type { Workplace } from '@/components/form/PlaceChoice';
import { TextField } from '@/components/form/TextField';
import { useAllowCostCenter } from '@/components/hooks/companySettings';
import { colors, sharedStyles } from '@/components/looks/styles';
import { GlyphButton } from '@/components/press/GlyphButton';
import { RecordSelect } from '@/components/select/RecordSelect';
import { NO_NUMBER } from '@/foundation/amounts';
import { textKey } from '@/foundation/i18n';
import { AssignmentWorkPlaces } from './AssignmentWorkPlaces';
import { type AlternativeWorkTimingRow, isWeightWrong, newAlternative } from './alternativeTimings';

/**
 * Both the list and single entries may be absent. Nothing is filtered out here: RecordSelect gets
 * the list as it came.
 */
type Menu = readonly ({ id: string | null; name: string | null } | null)[] | null | undefined;

/**
 * Apart from rows and onChange, these props are spread onto each card, so a new menu or flag added
 * here reaches the cards by itself.
 */
interface AlternativeWorkTimingsProps {
  rows: readonly AlternativeWorkTimingRow[] | null | undefined;
  /** Receives the whole new list. */
  onChange: (rows: AlternativeWorkTimingRow[]) => void;
  /** Each row has a weight and half days. */
  treat_as_normal: boolean;
  /**
   * For the timing of the whole day; the two half-day selects share halfWorkTimingsMenu instead.
   */
  normalWorkTimingsMenu: Menu;
  halfWorkTimingsMenu: Menu;
  costCentersOptions: Menu;
  /**
   * Used only by rows that don't apply the default location settings.
   */
  assignmentOfficesList: readonly (Workplace | null)[] | null | undefined;
  /**
   * Lifts the demand for a work timing and takes the default location away from the row's places.
   */
  isDayOff?: boolean;
  /** Marks what is missing or can't be read. */
  isChecked?: boolean;
}

/** Other timings that may be worked instead of a shift's own. */
export function AlternativeWorkTimings({ rows, onChange, ...menus }: AlternativeWorkTimingsProps) {
  const { t } = useTranslation();
  // Without rows the list counts as empty, so the plus button then reports a list of just one new
  // alternative.
  const listed = rows ?? [];

  // Rows are told apart by position, not by object. Rows that were added and not yet edited are
  // all the same newAlternative object, so comparing objects would edit or remove them together.
  // For the same reason an edit copies the row and never writes into it: editing position 1 of [a,
  // b, c] reports [a, a copy of b with the changes, c].
  return (
    <View style={styles.section}>
      <View style={styles.heading}>
        <Text role="heading" aria-level={2} style={sharedStyles.labelMedium}>
          {t('alternative work timings')}
        </Text>
        <GlyphButton
          name="plus"
          color={colors.accentText}
          label="add alternative timing"
          onPress={() => onChange([...listed, newAlternative])}
        />
      </View>
      {listed.map((row, position) => {
        // The number starts at 1, so position 0 reads #1. The title is also the React key: when
        // the first of three rows is removed, the former second row takes over key and card #1. A
        // state kept inside a card would therefore end up with another row.
        const title = `${t('alternative timing')} #${position + 1}`;
        return (
          <Alternative
            key={title}
            {...menus}
            title={title}
            row={row}
            change={(changes) =>
              onChange(listed.map((other, place) => (place === position ? { ...row, ...changes } : other)))
            }
            remove={() => onChange(listed.filter((_, place) => place !== position))}
          />
        );
      })}
    </View>
  );
}

/**
 * Derived from the list's props, so that the spread menus and flags always fit; only the row and
 * its callbacks are added.
 */
interface AlternativeProps extends Omit<AlternativeWorkTimingsProps, 'rows' | 'onChange'> {
  title: string;
  row: AlternativeWorkTimingRow;
  /**
   * Merges the given fields into the row as it was last rendered. Fields that change together must
   * go in one call, as a second call before the next render would start from the old row and undo
   * the first.
   */
  change: (changes: Partial<AlternativeWorkTimingRow>) => void;
  remove: () => void;
}

/**
 * Shows one row and reports each edit as the fields it touches. Hiding a part clears nothing:
 * switching half days off leaves both half timings in the row, and going back to the default
 * location settings leaves its own places there, so they reappear when switched on again.
 */
function Alternative({ title, row, change, remove, ...menus }: AlternativeProps) {
  const { t } = useTranslation();
  // Where cost centers aren't allowed the select is left out, and a cost center already in the row
  // stays as it is.
  const { allowCostCenter } = useAllowCostCenter();
  // Work on a day off can be allowed without.
  const isTimingMissing = menus.isChecked && !menus.isDayOff && !row.work_timing;

  // The delete label carries the card's title, so that the buttons of several cards can be told
  // apart. The weight is kept as the text that was typed, and an absent one shows as an empty
  // field; it is marked only once isChecked is set. The half-day selects need both treat_as_normal
  // and the row's own allow_half_days.
  return (
    <View style={styles.card}>
      <View style={styles.heading}>
        <Text style={sharedStyles.label}>{title}</Text>
        <GlyphButton name="close" label={`${t('delete')}: ${title}`} onPress={remove} />
      </View>
      <RecordSelect
        data={menus.normalWorkTimingsMenu}
        placeholder="select work timing"
        error={isTimingMissing ? textKey('This Field is required') : undefined}
        value={row.work_timing}
        onChange={(id) => change({ work_timing: id })}
      />
      {menus.treat_as_normal && (
        <>
          <TextField
            placeholder="weight"
            keyboardType="decimal-pad"
            value={String(row.weight ?? '')}
            onChangeText={(weight) => change({ weight })}
            error={menus.isChecked && isWeightWrong(row) ? NO_NUMBER : undefined}
          />
          <FormCheckBox
            title="allow employees to request half-days"
            value={row.allow_half_days}
            onPress={() => change({ allow_half_days: !row.allow_half_days })}
          />
        </>
      )}
      {menus.treat_as_normal && row.allow_half_days && (
        <>
          <RecordSelect
            data={menus.halfWorkTimingsMenu}
            placeholder="first half work timing"
            value={row.first_half_work_timing}
            onChange={(id) => change({ first_half_work_timing: id })}
          />
          <RecordSelect
            data={menus.halfWorkTimingsMenu}
            placeholder="second half work timing"
            value={row.second_half_work_timing}
            onChange={(id) => change({ second_half_work_timing: id })}
          />
        </>
      )}
      {allowCostCenter && (
        <RecordSelect
          label="cost center"
          data={menus.costCentersOptions}
          placeholder="select cost center"
          value={row.cost_center}
          onChange={(id) => change({ cost_center: id })}
        />
      )}
      <Text style={sharedStyles.label}>{t('Locations')}</Text>
      <FormCheckBox
        title="apply default location settings"
        value={row.applyDefaultLocationSettings}
        onPress={() => change({ applyDefaultLocationSettings: !row.applyDefaultLocationSettings })}
      />
      {!row.applyDefaultLocationSettings && (
        <AssignmentWorkPlaces
          places={row}
          change={change}
          assignmentOfficesList={menus.assignmentOfficesList}
          isDayOff={menus.isDayOff}
        />
      )}
    </View>
  );
}

/**
 * The heading style serves the section's title row as well as the title row of each card.
 */
const styles = StyleSheet.create({
  section: { gap: 10 },
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 10 },
  card: { gap: 10, padding: 12, borderWidth: 1, borderColor: colors.cardBorder, borderRadius: 10 },
});
