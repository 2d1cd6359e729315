import { StyleSheet, View } from 'react-native';
import { EntryScreen } from '@/components/form/EntryScreen';
import { AcceptButton, CancelButton } from '@/components/press/Buttons';
import { ClaimFields } from './ClaimFields';
import { useNewClaim } from './useNewClaim';

/** The form for a new claim as a screen of its own. */
export function SelfClaimRequestFormScreen() {
  const form = useNewClaim({});
  return (
    <EntryScreen
      title="new claim"
      form={form}
      end={
        <View style={styles.buttons}>
          <CancelButton disabled={form.isSaving} onPress={form.leave} />
          <AcceptButton title="save" loading={form.isSaving} onPress={form.save} />
        </View>
      }
      contentStyle={styles.form}
    >
      <View style={styles.fields}>
        <ClaimFields form={form} />
      </View>
    </EntryScreen>
  );
}

const styles = StyleSheet.create({
  form: { gap: 14, paddingHorizontal: 20 },
  fields: { gap: 14 },
  buttons: { flexDirection: 'row', gap: 12 },
});
