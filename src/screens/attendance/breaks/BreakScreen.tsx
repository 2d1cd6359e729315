import { useTranslation } from 'react-i18next';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { MainHeader } from '@/components/frame/MainHeader';
import { Screen } from '@/components/frame/Screen';
import { useLasting } from '@/components/hooks/general';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { BackButton } from '@/components/press/BackButton';
import { Button } from '@/components/press/Buttons';
import { useBreakIn, useBreakOut } from '../flows';
import { NotFetched } from '../NotFetched';
import { BreakCountdown, RING_SIZE, RING_WIDTH } from './BreakCountdown';
import { BreakRules } from './BreakRules';
import { useBreakInfo } from './useBreakInfo';

/** Starts and ends the own breaks, and shows how much of them is left. */
export function BreakScreen() {
  const { t } = useTranslation();
  const { info, at, error, isLoading, reload, showRecorded, retry } = useBreakInfo();
  const { breakIn, loading: isStarting } = useBreakIn({ refetchQueries: showRecorded, skipFace: true });
  const { breakOut, loading: isEnding } = useBreakOut({ refetchQueries: showRecorded, skipFace: true });
  const isBusy = useLasting(isLoading);
  const startsByItself = info?.start_break === 'auto';

  return (
    <Screen
      header={<MainHeader title="break" leftButton={<BackButton />} />}
      scrolls
      // Without its promise: the screen's own mark tells that it loads.
      onRefresh={() => void reload()}
      contentStyle={styles.content}
    >
      {isBusy && <ActivityIndicator color={colors.busy} style={styles.busy} />}
      {error !== undefined && <NotFetched error={error} onRetry={retry} />}
      {info === null ? (
        <Text style={styles.notice}>
          {t(
            'Please check that you are already signed in and make sure that you are allowed to have a break',
          )}
        </Text>
      ) : (
        <>
          <View style={styles.state}>
            {info?.on_break ? (
              <BreakCountdown remaining={info.current_remaining_break_session_duration} since={at} />
            ) : (
              <Button
                title={startsByItself ? 'Break' : 'Start Break'}
                onPress={() => void breakIn()}
                loading={isStarting !== false}
                disabled={startsByItself}
                style={styles.start}
                titleStyle={styles.startTitle}
              />
            )}
            {Boolean(info?.on_break && info.can_end_break) && (
              <Button
                title="End Break"
                onPress={() => void breakOut()}
                loading={isEnding !== false}
                color={colors.danger}
                backgroundColor={colors.dangerTint}
                style={styles.stop}
              />
            )}
          </View>
          {info && <BreakRules info={info} />}
        </>
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', paddingTop: 40, gap: 28 },
  state: { alignItems: 'center', gap: 28 },
  // Above the ring: its words and digits have to be read.
  busy: { position: 'absolute', top: 10 },
  notice: {
    marginTop: 60,
    marginHorizontal: 40,
    ...typeface('regular', 15, colors.muted),
    textAlign: 'center',
  },
  // As large as the ring that takes its place.
  start: {
    width: RING_SIZE,
    height: RING_SIZE,
    borderRadius: RING_SIZE / 2,
    borderWidth: RING_WIDTH,
    borderColor: '#dff1fe',
  },
  startTitle: typeface('medium', 20),
  stop: { minWidth: 220, minHeight: 48 },
});
