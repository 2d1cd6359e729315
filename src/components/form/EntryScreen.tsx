import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { MainHeader } from '../frame/MainHeader';
import { Screen } from '../frame/Screen';
import { useOnBack } from '../hooks/useOnBack';
import { BackButton } from '../press/BackButton';
import { FieldError } from './FieldError';

interface EntryScreenProps {
  /** Translation key. */
  title: string;
  /** What `useEntry` gives. */
  form: { isSaving: boolean; isHeld: boolean; leave: () => unknown; cameBackFor?: string };
  /** Follows the fields, and can be used while they are sent: the buttons, and what keeps the form from being saved. */
  end: ReactNode;
  /** Called when the screen is pulled down. */
  onRefresh?: () => unknown;
  contentStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A form that fills a screen. Back asks before anything is lost. */
export function EntryScreen({ title, form, end, onRefresh, contentStyle, children }: EntryScreenProps) {
  useOnBack(form.isHeld, form.leave);
  return (
    <Screen
      scrolls
      onRefresh={onRefresh}
      contentStyle={contentStyle}
      header={<MainHeader title={title} leftButton={<BackButton onPress={form.leave} />} />}
      isSending={form.isSaving}
      end={
        <>
          {form.cameBackFor && (
            <View style={styles.reason}>
              <FieldError>{form.cameBackFor}</FieldError>
            </View>
          )}
          {end}
        </>
      }
    >
      {children}
    </Screen>
  );
}

const styles = StyleSheet.create({ reason: { marginHorizontal: 20 } });
