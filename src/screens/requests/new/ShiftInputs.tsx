import { StyleSheet, View } from 'react-native';
import { FetchAgain } from '@/components/answers/FetchAgain';
import { FormCheckBox } from '@/components/form/FormCheckBox';
import { Labelled } from '@/components/form/Labelled';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { UserText } from '@/components/looks/UserText';
import { RecordSelect } from '@/components/select/RecordSelect';
import { SelectModal } from '@/components/select/SelectModal';
import { useStillOffered } from '@/components/select/useStillOffered';
import { DEFAULT_OFFICE } from '@/foundation/constants';
import { PRIVILEGES } from '@/foundation/privileges';
import { PlaceFields, placeOptions, readPlaces, shiftTexts } from '@/screens/places';
import type { InputProps } from './inputs';
import { templateSettings } from './requestForm';
import { useShiftOptions } from './useShiftOptions';

/** Where one may sign in and out, each with the privilege that it takes to ask for it. */
const workPlaceSettingOptionsTest = placeOptions(
  [DEFAULT_OFFICE],
  ['ANY_PLACE', PRIVILEGES.ALLOW_SELECT_ANY_LOCATION_FOR_REQUEST],
  ['ALL_COMPANY_WORKPLACES', PRIVILEGES.ALLOW_SELECT_ANY_WORK_PLACE_IN_COMPANY_FOR_REQUEST],
  ['DEFAULT', PRIVILEGES.ALLOW_SELECT_SPECIFIC_WORK_PLACE_FOR_REQUEST],
);

interface ShiftInputsProps extends InputProps {
  /** On flexible hours a day is asked for instead of a shift. */
  isFlex: boolean;
  isLocked: boolean;
}

/** The shift that is wanted instead of the usual one, or beside it: put together by hand or by a template. */
export function ShiftInputs({ form, change, errors, isFlex, isLocked }: ShiftInputsProps) {
  const { asked, timings, templates, workPlaces } = useShiftOptions(form, isFlex);
  const { use_assignment_template: usesTemplate, alternativeWorkTimings = [] } = form;
  const { assignment_template_id: templateId, workTimeId, workDayTemplateId } = form;
  const noTiming = { workTimeId: undefined, workDayTemplateId: undefined };
  useStillOffered(usesTemplate ? templateId : null, asked.answer && templates, () =>
    change({ ...templateSettings(null, isFlex), ...noTiming }),
  );
  useStillOffered(usesTemplate ? null : (workTimeId ?? workDayTemplateId), asked.answer && timings, () =>
    change(noTiming),
  );
  const choice = { options: workPlaceSettingOptionsTest, workPlaces, texts: shiftTexts(isFlex) };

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
          value={templateId}
          onChange={(template) => change(templateSettings(template, isFlex))}
        />
      )}
      <RecordSelect
        label={isFlex ? 'work Day Template' : 'work timing'}
        data={timings}
        loading={asked.loading}
        disabled={usesTemplate}
        value={isFlex ? workDayTemplateId : workTimeId}
        onChange={(id) => change(isFlex ? { workDayTemplateId: id } : { workTimeId: id })}
        error={errors[isFlex ? 'input.workDayTemplateId' : 'input.workTimeId']}
      />
      <PlaceFields
        {...choice}
        places={form}
        change={change}
        isLocked={isLocked || usesTemplate}
        errors={{
          signInSpecificWorkPlaces: errors['input.additional_work_places'],
          signOutSpecificWorkPlaces: errors['input.additional_work_places_signout'],
        }}
      />
      {usesTemplate && alternativeWorkTimings.length > 0 && (
        <Labelled label="alternative_work_timings">
          <View style={styles.alternatives}>
            {alternativeWorkTimings.map((timing) => (
              <View key={timing.work_timing?.id} style={styles.alternative}>
                <UserText style={styles.name}>{timing.work_timing?.name}</UserText>
                <PlaceFields {...choice} places={readPlaces(timing)} change={() => {}} isLocked />
              </View>
            ))}
          </View>
        </Labelled>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  name: typeface('medium', 14, colors.dark),
  alternatives: { gap: 10 },
  alternative: { gap: 10, padding: 12, borderWidth: 1, borderColor: colors.cardBorder, borderRadius: 10 },
});
