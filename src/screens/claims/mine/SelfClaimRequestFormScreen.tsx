import { StyleSheet, View } from 'react-native';
import { EntryScreen } from '@/components/form/EntryScreen';
import { ClaimFields } from './ClaimFields';
import { useNewClaim } from './useNewClaim';

/** The form for a new claim as a screen of its own. */
export function SelfClaimRequestFormScreen() {
  const form = useNewClaim({});
  return (
    <EntryScreen title="new claim" form={form} contentStyle={styles.form}>
      <View style={styles.fields}>
        <ClaimFields form={form} />
      </View>
    </EntryScreen>
  );
}

const styles = StyleSheet.create({
  form: { gap: 14 },
  fields: { gap: 14, marginHorizontal: 20 },
});
