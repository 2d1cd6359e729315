import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { reasonOf } from '@/api/errors';
import { useOnReconnect } from '../hooks/useOnReconnect';
import { colors } from '../looks/styles';
import { typeface } from '../looks/typography';
import { Button } from '../press/Buttons';

interface FailureProps {
  /** What is wrong; a translation key. */
  title?: string;
  error?: unknown;
  onRetry?: () => unknown;
  /** What else may help, a translation key, and a button for it. */
  advice?: string;
  otherWay?: ReactNode;
}

/** Stands in place of what could not be fetched or drawn, says why and tries again. */
export function Failure({ title = 'something went wrong', error, onRetry, advice, otherWay }: FailureProps) {
  const { t } = useTranslation();
  const reason = reasonOf(error);
  useOnReconnect(onRetry);

  return (
    <View role="alert" style={styles.notice}>
      <Text style={styles.title}>{t(title)}</Text>
      {reason !== '' && <Text style={styles.reason}>{reason}</Text>}
      {advice && <Text style={styles.reason}>{t(advice)}</Text>}
      <View style={styles.ways}>
        {onRetry && <Button title="please try again" does="shows" backgroundColor="#fff" onPress={onRetry} />}
        {otherWay}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { alignItems: 'center', gap: 12, paddingTop: 60, paddingHorizontal: 40 },
  ways: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 12 },
  title: { ...typeface('medium', 15, colors.dark), textAlign: 'center' },
  reason: { ...typeface('regular', 14, colors.text), textAlign: 'center' },
});
