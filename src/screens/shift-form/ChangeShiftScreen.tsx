import { StyleSheet, View } from 'react-native';
import { FetchAgain } from '@/components/answers/FetchAgain';
import { AttachmentsInput } from '@/components/attachments/AttachmentsInput';
import { FieldError } from '@/components/form/FieldError';
import { MainHeader } from '@/components/frame/MainHeader';
import { Screen } from '@/components/frame/Screen';
import { Card } from '@/components/looks/Card';
import { BackButton } from '@/components/press/BackButton';
import { AcceptButton, CancelButton } from '@/components/press/Buttons';
import { textKey } from '@/foundation/i18n';
import { withoutGaps } from '@/foundation/withoutGaps';
import type { ChangeShiftParams, ScreenProps } from '@/navigation/routes';
import { AlternativeWorkTimings } from '@/screens/places';
import { EmployeeAndDay } from './EmployeeAndDay';
import { HoursChoice } from './HoursChoice';
import { ShiftPlacesCard } from './ShiftPlacesCard';
import { ShiftTiming } from './ShiftTiming';
import { useShiftForm } from './useShiftForm';

const titles = {
  change: { plan: textKey('change shift'), request: textKey('change shift request') },
  additional: { plan: textKey('additional shift'), request: textKey('additional shift request') },
};

/** Gives an employee another shift on one day, or one more; or decides on their request for it. */
export function ChangeShiftScreen({ route }: ScreenProps<ChangeShiftParams | undefined>) {
  // Another request, or another employee's day, begins anew.
  return <ChangeShift key={JSON.stringify(route.params)} {...route.params} />;
}

function ChangeShift(params: ChangeShiftParams) {
  const shift = useShiftForm(params);
  const { request, options, form, change, isFlex, errors } = shift;
  const { workPlaces, cost_centers, assignmentUsersList } = options.offered.answer ?? {};
  const title = titles[params.isChangeShift ? 'change' : 'additional'][request ? 'request' : 'plan'];

  const listed = withoutGaps(assignmentUsersList).find(({ id }) => id === form.employee_id);
  const name = request ? request.employee?.user?.name : (params.name ?? listed?.name);

  return (
    <Screen
      scrolls
      contentStyle={styles.content}
      onRefresh={options.offered.refresh}
      header={<MainHeader title={title} leftButton={<BackButton />} />}
      isSending={shift.isSaving || shift.isRejecting}
      end={
        <>
          <View style={styles.refusal}>
            <FieldError>{shift.refusal || errors.name || errors.weight || errors.treat_as_normal}</FieldError>
          </View>
          <View style={styles.buttons}>
            {request && (
              <CancelButton
                title="reject"
                loading={shift.isRejecting}
                disabled={shift.isSaving}
                onPress={shift.reject}
              />
            )}
            <AcceptButton
              title={request ? 'accept' : 'save'}
              loading={shift.isSaving}
              disabled={shift.isRejecting || options.asked.loading}
              onPress={() => shift.save(name ?? '')}
            />
          </View>
          {shift.question}
        </>
      }
    >
      <FetchAgain of={options.offered} />
      {!request && !params.selectedDay && (
        <Card>
          <HoursChoice name="work timing" isFlex={isFlex} onChange={shift.chooseFlex} />
        </Card>
      )}
      <EmployeeAndDay
        name={request || params.name ? name : undefined}
        template={request?.assignmentTemplate?.name}
        day={request || params.selectedDay ? shift.day : undefined}
        replaced={params.replacedShifts}
        employees={assignmentUsersList}
        {...{ form, change, isFlex, errors }}
      />
      <ShiftTiming
        {...{ form, change, isFlex, errors, options }}
        day={shift.day}
        costCenters={cost_centers?.data}
      />
      <ShiftPlacesCard {...{ form, change, isFlex, errors, workPlaces }} isRequest={Boolean(request)} />
      {!isFlex && (
        <Card>
          <AlternativeWorkTimings
            rows={form.alternativeWorkTimings}
            onChange={(alternativeWorkTimings) => change({ alternativeWorkTimings })}
            treat_as_normal
            normalWorkTimingsMenu={options.normalWorkTimingsMenu}
            halfWorkTimingsMenu={options.halfWorkTimingsMenu}
            costCentersOptions={cost_centers?.data}
            workPlaces={workPlaces}
            isChecked={Boolean(errors.alternativeWorkTimings)}
          />
        </Card>
      )}
      {request && (
        <Card>
          <AttachmentsInput attachments={shift.files} setAttachments={shift.setFiles} />
        </Card>
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: 10 },
  refusal: { marginHorizontal: 20, marginBottom: 10 },
  buttons: { flexDirection: 'row', gap: 12, marginHorizontal: 20 },
});
