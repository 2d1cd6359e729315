/*
 * Looks up employees while the user types and leads to the details of the one pressed. The typed
 * text is the only state: it feeds the query, the query's answer gives the hits, and opening a hit
 * empties the text again. The exported component puts the search behind the privilege to view
 * employee profiles.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { ActivityIndicator, Keyboard, StyleSheet, Text, View } from 'react-native';
import { globalSearchQuery } from '@/api/documents/employees';
import type { ResultOf } from '@/api/graphql';
import { useAnswer } from '@/components/answers/useAnswer';
import { IconField } from '@/components/form/IconField';
import { ScrollView } from '@/components/frame/scrolling';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { UserText } from '@/components/looks/UserText';
import { openInMenu } from '@/components/navigate';
import { Avatar } from '@/components/people/Avatar';
import { Press } from '@/components/press/Press';
import { HasPrivileges } from '@/foundation/HasPrivileges';
import { PRIVILEGES } from '@/foundation/privileges';
import { nameShorten } from '@/foundation/text';
import { withoutGaps } from '@/foundation/withoutGaps';
import { textStart } from '@/platform/direction';

/**
 * One employee as the query answers it. The `NonNullable` layers take off the null that the list,
 * its data and each entry may be.
 */
type Hit = NonNullable<
  NonNullable<NonNullable<ResultOf<typeof globalSearchQuery>['employees']>['data']>[number]
>;

/** Finds an employee from anywhere. A header shows it as its `secondComponent`. */
export const GlobalSearch = () => (
  <HasPrivileges reqireMain={[PRIVILEGES.VIEW_EMPLOYEE_PROFILES]} allowBP>
    <Search />
  </HasPrivileges>
);

function Search() {
  const { t } = useTranslation();
  const [name, setName] = useState('');
  // An empty field passes `null` in place of the variables, not a search for an empty name.
  const { answer, loading } = useAnswer(globalSearchQuery, name ? { input: { name } } : null, {
    title: 'warning',
  });
  // Has a length even before there is an answer, so the checks below need no null case.
  const hits = withoutGaps(answer?.employees?.data);

  // The `name` here is the employee's and hides the typed text of the same name.
  function open({ id, name }: Hit) {
    Keyboard.dismiss();
    setName('');
    // Without an id there are no details to open, but the keyboard and the text are gone by then.
    if (!id) return;
    const params = { emp_id: id, name: name ?? '' };
    // `initial: false` keeps the stack's own first screen beneath the details, so that going back
    // leads there.
    openInMenu('AllEmployeeStack', { screen: 'EmployeeDetails', initial: false, params });
  }

  // The notice needs an answer without hits, so it does not show merely because nothing has
  // arrived yet. The list grows to a height of 250 and scrolls from there.
  return (
    <View style={styles.panel}>
      <IconField
        icon="search"
        placeholder="Enter employee name, email, phone number, or code"
        value={name}
        onChangeText={setName}
      />
      {loading && <ActivityIndicator size="small" color={colors.busy} />}
      {answer && hits.length === 0 && <Text style={styles.notice}>{t('No data available.')}</Text>}
      {hits.length > 0 && (
        <ScrollView style={styles.hits}>
          {hits.map((hit) => (
            <GlobalSearchCard key={hit.id} hit={hit} onPress={() => open(hit)} />
          ))}
        </ScrollView>
      )}
    </View>
  );
}

/**
 * Knows nothing of where it leads; `Search` passes that in. The name may take two lines while the
 * other texts are cut to one, and a missing office, position or department leaves its text empty.
 */
const GlobalSearchCard = ({ hit, onPress }: { hit: Hit; onPress: () => void }) => (
  <Press onPress={onPress} style={styles.hit}>
    <Avatar person={hit} size={60} />
    <View style={styles.texts}>
      <View style={styles.nameLine}>
        <UserText numberOfLines={2} style={styles.name}>
          {nameShorten(hit.name)}
        </UserText>
        <UserText numberOfLines={1} style={styles.office}>
          {hit.office?.name}
        </UserText>
      </View>
      <UserText numberOfLines={1} style={styles.detail}>
        {hit.position?.name}
      </UserText>
      <UserText numberOfLines={1} style={styles.detail}>
        {hit.department?.name}
      </UserText>
    </View>
  </Press>
);

/**
 * `minWidth: 0` lets the column of texts become narrower than its content, so that long ones are
 * cut instead of widening the card.
 */
const styles = StyleSheet.create({
  panel: { gap: 8, marginHorizontal: 15, marginBottom: 8 },
  notice: { ...typeface('regular', 14, colors.muted), textAlign: 'center' },
  hits: { maxHeight: 250, borderRadius: 10, backgroundColor: colors.card },
  hit: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 10 },
  texts: { flex: 1, minWidth: 0 },
  nameLine: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flexShrink: 1, ...typeface('bold', 14, colors.dark), textAlign: textStart },
  office: { flexShrink: 1, ...typeface('regular', 12, colors.muted), fontStyle: 'italic' },
  detail: { ...typeface('regular', 12, colors.text), textAlign: textStart },
});
