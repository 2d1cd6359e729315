import { type NavigationProp, type ParamListBase, useNavigation } from '@react-navigation/native';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { FailsAlone } from '@/components/answers/FailsAlone';
import { Failure } from '@/components/answers/Failure';
import { colors } from '@/components/looks/styles';
import { BackButton } from '@/components/press/BackButton';

/** The layout of every screen: one that can't be drawn says so in its place, while tabs, menu and other screens go on. */
export const aloneOnScreen = ({ children }: { children: ReactElement }) => (
  <FailsAlone instead={(tryAgain) => <FailedScreen onRetry={tryAgain} />}>{children}</FailsAlone>
);

/** Within its tab: the first screen of each has no way back. */
function liesAboveAnother(navigation: NavigationProp<ParamListBase> | undefined): boolean {
  if (!navigation) return false;
  const { type, index } = navigation.getState();
  return (type === 'stack' && index > 0) || liesAboveAnother(navigation.getParent());
}

function FailedScreen({ onRetry }: { onRetry: () => void }) {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  return (
    <View role="main" style={styles.page}>
      <View style={styles.header}>{liesAboveAnother(navigation) && <BackButton />}</View>
      <Failure onRetry={onRetry} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.screen },
  // Where the headers of the others stand.
  header: { flexDirection: 'row', minHeight: 61, paddingHorizontal: 15, paddingVertical: 8 },
});
