import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { colors } from '../looks/styles';
import { Failure } from './Failure';

interface AnsweredProps<Answer> {
  /** What `useAnswer` gives. */
  of: { answer?: Answer; error?: unknown; refresh: () => unknown };
  children: (answer: Answer) => ReactNode;
}

/** A page that loads: a busy mark, a failure with a way to try again, or its content. */
export function Answered<Answer>({ of: { answer, error, refresh }, children }: AnsweredProps<Answer>) {
  if (answer !== undefined) return children(answer);
  if (error !== undefined) return <Failure error={error} onRetry={refresh} />;
  return <ActivityIndicator size="large" color={colors.busy} style={styles.busy} />;
}

const styles = StyleSheet.create({ busy: { marginTop: 60 } });
