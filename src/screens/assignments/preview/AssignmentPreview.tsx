import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { GET_ASSIGNMENT, GET_FLEX_ASSIGNMENT } from '@/api/documents/schedules';
import { Answered } from '@/components/answers/Answered';
import { useAnswer } from '@/components/answers/useAnswer';
import { Labelled } from '@/components/form/Labelled';
import { MainHeader } from '@/components/frame/MainHeader';
import { Screen } from '@/components/frame/Screen';
import { Card } from '@/components/looks/Card';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { UserText } from '@/components/looks/UserText';
import { backTo } from '@/components/navigate';
import { BackButton } from '@/components/press/BackButton';
import { shownDate } from '@/foundation/shownDate';
import type { MenuRoutes, ScreenProps } from '@/navigation/routes';
import { type AssignmentDetails, ofFixed, ofFlex } from './assignmentDetails';
import { Band } from './Band';
import { ExceptionalTerms } from './ExceptionalTerms';
import { SignInPlaces } from './SignInPlaces';
import { WorkSchedule } from './WorkSchedule';

/** One assignment as it was made, to be read. */
export function AssignmentPreview({ route }: ScreenProps<MenuRoutes['AssignmentPreview']>) {
  const { id, name, isFlex } = route.params;
  const fixed = useAnswer(GET_ASSIGNMENT, isFlex ? null : { id });
  const flexible = useAnswer(GET_FLEX_ASSIGNMENT, isFlex ? { id } : null);

  return (
    <Screen
      scrolls
      isToRead
      contentStyle={styles.page}
      onRefresh={isFlex ? flexible.refresh : fixed.refresh}
      header={
        <MainHeader name={name} leftButton={<BackButton onPress={() => backTo('AssignmentsScreen')} />} />
      }
    >
      {isFlex ? (
        <Answered of={flexible}>
          {({ flex_assignment }) => <Details assignment={flex_assignment && ofFlex(flex_assignment)} />}
        </Answered>
      ) : (
        <Answered of={fixed}>
          {({ assignment }) => <Details assignment={assignment && ofFixed(assignment)} />}
        </Answered>
      )}
    </Screen>
  );
}

function Details({ assignment }: { assignment: AssignmentDetails | null }) {
  const { t } = useTranslation();
  if (!assignment) return <Text style={styles.nothing}>{t('no data available')}</Text>;
  const { from, to, applicants, excluded, timing, isHoliday, isNormal } = assignment;
  return (
    <Card>
      <View style={styles.period}>
        <Labelled label="from" style={styles.half}>
          {shownDate(from, 'DD-MM-YYYY')}
        </Labelled>
        <Labelled label="to" style={styles.half}>
          {shownDate(to, 'DD-MM-YYYY')}
        </Labelled>
      </View>
      <Labelled label="applied on">
        <Names names={applicants} />
      </Labelled>
      {excluded.length > 0 && (
        <Band title="excluding">
          <Names names={excluded} />
        </Band>
      )}
      {timing?.id ? (
        <>
          <WorkSchedule assignment={assignment} />
          <SignInPlaces assignment={assignment} />
          {!isNormal && <ExceptionalTerms assignment={assignment} />}
        </>
      ) : (
        <Text style={styles.rest}>{t(isHoliday ? 'holiday' : 'day off')}</Text>
      )}
    </Card>
  );
}

const Names = ({ names }: { names: AssignmentDetails['applicants'] }) => (
  <View style={styles.names}>
    {names.map(({ id, name }) => (
      <UserText key={id} style={styles.name}>
        {name ?? '--'}
      </UserText>
    ))}
  </View>
);

const styles = StyleSheet.create({
  page: { paddingTop: 10 },
  nothing: { ...typeface('regular', 15, colors.muted), marginTop: 60, textAlign: 'center' },
  period: { flexDirection: 'row', gap: 10 },
  half: { flex: 1 },
  names: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  name: {
    ...typeface('regular', 14, colors.dark),
    paddingVertical: 4,
    paddingHorizontal: 10,
    borderRadius: 14,
    backgroundColor: colors.track,
  },
  rest: { ...typeface('bold', 20, colors.dark), textAlign: 'center', textTransform: 'capitalize' },
});
