import { StyleSheet, View } from 'react-native';
import { MainHeader } from '@/components/frame/MainHeader';
import { Screen } from '@/components/frame/Screen';
import { goBack } from '@/components/navigate';
import { BackButton } from '@/components/press/BackButton';
import { AcceptButton, CancelButton } from '@/components/press/Buttons';
import { ClaimFields } from './ClaimFields';
import { useNewClaim } from './useNewClaim';

/** The form for a new claim as a screen of its own. */
export function SelfClaimRequestFormScreen() {
  const form = useNewClaim({ onSaved: goBack });

  return (
    <Screen
      scrolls
      header={<MainHeader title="new claim" leftButton={<BackButton />} />}
      isSending={form.isSaving}
      end={
        <View style={styles.buttons}>
          <CancelButton disabled={form.isSaving} onPress={goBack} />
          <AcceptButton title="save" loading={form.isSaving} onPress={form.save} />
        </View>
      }
      contentStyle={styles.form}
    >
      <View style={styles.fields}>
        <ClaimFields form={form} />
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  form: { gap: 14, paddingHorizontal: 20 },
  fields: { gap: 14 },
  buttons: { flexDirection: 'row', gap: 12 },
});
