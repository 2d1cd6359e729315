import { StyleSheet, View } from 'react-native';
import { FetchAgain } from '../../../components/answers/FetchAgain';
import { FormCheckBox } from '../../../components/FormCheckBox';
import { Labelled } from '../../../components/Labelled';
import { RecordSelect } from '../../../components/select/RecordSelect';
import { SelectModal } from '../../../components/select/SelectModal';
import { colors } from '../../../components/styles';
import { typeface } from '../../../components/typography';
import { UserText } from '../../../components/UserText';
import { withoutGaps } from '../../../foundation/withoutGaps';
import type { InputProps } from './inputs';
import { Required } from './Required';
import { type AlternativeTiming, templateSettings } from './requestForm';
import { ShiftPlaces } from './ShiftPlaces';
import { useShiftOptions } from './useShiftOptions';

interface ShiftInputsProps extends InputProps {
  /** On flexible hours a day is asked for instead of a shift. */
  isFlex: boolean;
  isLocked: boolean;
}

/** The shift that is wanted instead of the usual one, or beside it: put together by hand or by a template. */
export function ShiftInputs({ form, change, missing, isFlex, isLocked }: ShiftInputsProps) {
  const { asked, timings, templates, workPlaces } = useShiftOptions(form, isFlex);
  const { use_assignment_template: usesTemplate, alternativeWorkTimings = [] } = form;

  return (
    <>
      <FetchAgain of={asked} />
      <FormCheckBox
        title="use assignement template"
        value={usesTemplate}
        onPress={() => change({ use_assignment_template: !usesTemplate })}
      />
      {usesTemplate && (
        <SelectModal
          label="assignement template"
          data={templates}
          optionLabel="name"
          optionVal="id"
          onChangeReturnOptionObject
          loading={asked.loading}
          value={form.assignment_template_id}
          onChange={(template) => change(templateSettings(template, isFlex))}
        />
      )}
      <View>
        <RecordSelect
          label={isFlex ? 'work Day Template' : 'work timing'}
          data={timings}
          loading={asked.loading}
          disabled={usesTemplate}
          value={isFlex ? form.workDayTemplateId : form.workTimeId}
          onChange={(id) => change(isFlex ? { workDayTemplateId: id } : { workTimeId: id })}
        />
        <Required field={isFlex ? 'input.workDayTemplateId' : 'input.workTimeId'} missing={missing} />
      </View>
      <ShiftPlaces
        places={form}
        change={change}
        missing={missing}
        isLocked={isLocked || usesTemplate}
        {...{ isFlex, workPlaces }}
      />
      {usesTemplate && alternativeWorkTimings.length > 0 && (
        <Labelled label="alternative_work_timings">
          <View style={styles.alternatives}>
            {alternativeWorkTimings.map((timing) => (
              <View key={timing.work_timing?.id} style={styles.alternative}>
                <UserText style={styles.name}>{timing.work_timing?.name}</UserText>
                <ShiftPlaces places={placesOf(timing)} isLocked {...{ isFlex, workPlaces }} />
              </View>
            ))}
          </View>
        </Labelled>
      )}
    </>
  );
}

const idsOf = (places: AlternativeTiming['workPlacesIn']) =>
  withoutGaps(places).flatMap(({ id }) => (id ? [String(id)] : []));

const placesOf = (timing: AlternativeTiming) => ({
  workplace_setting: timing.workplace_setting ?? '',
  additional_work_places: idsOf(timing.workPlacesIn),
  workplace_setting_identical: timing.workplace_setting_identical ?? 0,
  workplace_setting_signout: timing.workplace_setting_sign_out ?? '',
  additional_work_places_signout: idsOf(timing.workPlacesOut),
});

const styles = StyleSheet.create({
  name: typeface('medium', 14, colors.dark),
  alternatives: { gap: 10 },
  alternative: { gap: 10, padding: 12, borderWidth: 1, borderColor: colors.cardBorder, borderRadius: 10 },
});
