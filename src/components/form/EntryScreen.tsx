import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { MainHeader } from '../frame/MainHeader';
import { Screen, type ScreenProps } from '../frame/Screen';
import { useOnBack } from '../hooks/useOnBack';
import { BackButton } from '../press/BackButton';
import { AcceptButton, CancelButton } from '../press/Buttons';
import { FieldError } from './FieldError';

interface EntryScreenProps extends Pick<ScreenProps, 'busy' | 'onRefresh' | 'contentStyle' | 'children'> {
  /** Translation key. */
  title: string;
  /** What `useEntry` gives. */
  form: {
    isSaving: boolean;
    isHeld: boolean;
    save: () => unknown;
    leave: () => unknown;
    cancel?: () => unknown;
    refusal: string;
  };
  /** Follows the fields, and can be used while they are sent: the buttons, where they aren't "cancel" and "save". */
  end?: ReactNode;
}

/** A form that fills a screen. Back asks before anything is lost. */
export function EntryScreen({ title, form, end, ...content }: EntryScreenProps) {
  useOnBack(form.isHeld, form.leave);
  return (
    <Screen
      {...content}
      scrolls
      header={<MainHeader title={title} leftButton={<BackButton onPress={form.leave} />} />}
      isSending={form.isSaving}
      end={
        <>
          {form.refusal && (
            <View style={styles.refusal}>
              <FieldError>{form.refusal}</FieldError>
            </View>
          )}
          {end ?? (
            <View style={styles.buttons}>
              <CancelButton disabled={form.isSaving} onPress={form.cancel ?? form.leave} />
              <AcceptButton title="save" loading={form.isSaving} onPress={form.save} />
            </View>
          )}
        </>
      }
    />
  );
}

const styles = StyleSheet.create({
  refusal: { marginHorizontal: 20, marginBottom: 10 },
  buttons: { flexDirection: 'row', gap: 12, marginHorizontal: 20 },
});
