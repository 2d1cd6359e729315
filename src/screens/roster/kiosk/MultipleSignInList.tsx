import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/components/looks/styles';
import type { Match } from '@/screens/attendance';
import { RosterEmployeeCardSignInDetails } from '../list/RosterEmployeeCardSignInDetails';
import { KioskQuestion } from './KioskQuestion';

interface MultipleSignInListProps {
  matches: Match[];
  isFlex: boolean;
  onChoose: (match: Match) => void;
}

/** The shifts or work-day templates that the owner of a face may have meant. */
export const MultipleSignInList = ({ matches, isFlex, onChoose }: MultipleSignInListProps) => (
  <View style={styles.list}>
    {/* The next press reads like the one before, but only this one counts. */}
    {matches.length > 0 && <KioskQuestion label="Not recorded yet: choose what it is for" />}
    {matches.map((match, place) => (
      <Fragment key={[match.applicable_type_config_id, match.actual_date, match.date, place].join(' ')}>
        {place > 0 && <View style={styles.divider} />}
        <RosterEmployeeCardSignInDetails
          detail={match}
          isFlex={isFlex}
          handleSignInOut={() => onChoose(match)}
        />
      </Fragment>
    ))}
  </View>
);

const styles = StyleSheet.create({
  list: { gap: 12 },
  divider: { height: 1, backgroundColor: colors.cardBorder },
});
