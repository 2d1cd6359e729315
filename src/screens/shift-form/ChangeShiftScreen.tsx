/*
 * Shows the form for one employee's shift on one day, either to plan it or to decide on a request.
 * The useShiftForm hook holds the form, its errors and the actions; the sections get form, change
 * and errors from it and report edits back through change. The outer component only sets a key
 * made of the route's params, so that other params mount a new inner component and the hook starts
 * afresh. Whether there is a request decides on the buttons, the attachments and what can still be
 * chosen.
 */
import { StyleSheet, View } from 'react-native';
import { FetchAgain } from '@/components/answers/FetchAgain';
import { AttachmentsInput } from '@/components/attachments/AttachmentsInput';
import { attachedTo } from '@/components/attachments/attachments';
import { EntryScreen } from '@/components/form/EntryScreen';
import { Card } from '@/components/looks/Card';
import { AcceptButton, CancelButton } from '@/components/press/Buttons';
import type { ChangeShiftParams, ScreenProps } from '@/navigation/routes';
import { AlternativeWorkTimings } from '@/screens/places';
import { EmployeeAndDay } from './EmployeeAndDay';
import { HoursChoice } from './HoursChoice';
import { ShiftPlacesCard } from './ShiftPlacesCard';
import { ShiftTiming } from './ShiftTiming';
import { useShiftForm } from './useShiftForm';

/** Gives an employee another shift on one day, or one more; or decides on their request for it. */
export function ChangeShiftScreen({ route }: ScreenProps<ChangeShiftParams | undefined>) {
  // Another request, or another employee's day, begins anew.
  return <ChangeShift key={JSON.stringify(route.params)} {...route.params} />;
}

/**
 * Kept apart from the screen because a key resets only the component it is put on: the hook has to
 * be called below it. A route without params arrives here as empty props, so each param may be
 * missing.
 */
function ChangeShift(params: ChangeShiftParams) {
  const shift = useShiftForm(params);
  // A request turns the screen from planning into deciding: save becomes accept, reject and the
  // attachments appear, and the kind of hours can't be changed.
  const { request, name, options, form, change, errors } = shift;
  const { isFlex } = form;
  // Until there is an answer these are all undefined, and the sections are rendered with absent
  // lists.
  const { workPlaces, cost_centers, assignmentUsersList } = options.offered.answer ?? {};

  // While accepting runs, reject is disabled, and the other way round, so that just one decision
  // is under way. Accepting or saving also waits while options.asked is loading. The choice of
  // hours needs both no request and no given day. For EmployeeAndDay, undefined means "choose it
  // here": the name is passed on only with a request or a given name, the day only with a request
  // or a selected day. Alternatives are offered for fixed hours only, and their fields are marked
  // once errors has an entry for them.
  return (
    <EntryScreen
      contentStyle={styles.content}
      title={shift.title}
      form={shift}
      onRefresh={options.offered.refresh}
      end={
        <>
          <View style={styles.buttons}>
            {request && (
              <CancelButton
                title="reject"
                loading={shift.isRejecting}
                disabled={shift.isAccepting}
                onPress={shift.reject}
              />
            )}
            <AcceptButton
              title={request ? 'accept' : 'save'}
              loading={shift.isAccepting}
              disabled={shift.isRejecting || options.asked.loading}
              onPress={shift.accept}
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
      <ShiftPlacesCard
        {...{ form, change, isFlex, errors, workPlaces }}
        base={shift.base}
        isRequest={Boolean(request)}
      />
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
          <AttachmentsInput {...attachedTo(shift)} />
        </Card>
      )}
    </EntryScreen>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: 10 },
  buttons: { flexDirection: 'row', gap: 12, marginHorizontal: 20 },
});
