/*
 * Wraps a screen so that its code is fetched on first opening, with a waiting page meanwhile and a
 * retry page on failure. The loaded component is kept outside React, so later openings show it at
 * once.
 */
import { type ComponentType, useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { useLasting } from '@/components/hooks/general';
import { useOnReconnect } from '@/components/hooks/useOnReconnect';
import { Loader } from '@/components/looks/Loader';
import { sharedStyles } from '@/components/looks/styles';
import { Button } from '@/components/press/Buttons';

/** The code of a screen, kept once it is loaded. */
class Code<Props> {
  loaded: ComponentType<Props> | undefined;

  constructor(private readonly fetch: () => Promise<ComponentType<Props>>) {}

  async load() {
    // A failed fetch assigns nothing, so the next call tries again.
    this.loaded ??= await this.fetch();
    return this.loaded;
  }
}

function OnDemand<Props extends object>({ code, props }: { code: Code<Props>; props: Props }) {
  // Components are functions, and React would call one passed directly; hence the wrapping here
  // and in `setScreen`.
  const [Screen, setScreen] = useState(() => code.loaded);
  const [failed, setFailed] = useState(false);

  const open = () =>
    code.load().then(
      (screen) => setScreen(() => screen),
      () => setFailed(true),
    );

  useEffect(() => {
    if (!Screen) open();
  }, []);

  if (Screen) return <Screen {...props} />;
  if (!failed) return <Loading />;
  return (
    <LoadFailed
      onRetry={() => {
        // Back to the waiting page while the next try runs.
        setFailed(false);
        open();
      }}
    />
  );
}

/**
 * A screen whose code is loaded when it first opens. Without a connection that fails: then it says so and offers
 * another try.
 */
export function onDemand<Props extends object>(fetch: () => Promise<ComponentType<Props>>) {
  // Shared by all uses of the returned component. Call `onDemand` outside rendering, or each
  // render would make a new component and load again.
  const code = new Code(fetch);
  return (props: Props) => <OnDemand code={code} props={props} />;
}

function Loading() {
  const isSlow = useLasting(true);
  return <View style={styles.page}>{isSlow && <Loader />}</View>;
}

function LoadFailed({ onRetry }: { onRetry: () => void }) {
  const { t } = useTranslation();
  // Retries without a press too.
  useOnReconnect(onRetry);

  return (
    <View style={[styles.page, styles.message]}>
      <Text role="alert" style={[sharedStyles.headerSemiBold, styles.text]}>
        {t('check your internet connection')}
      </Text>
      <Button title="please try again" does="shows" onPress={onRetry} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  message: { justifyContent: 'center', alignItems: 'center', gap: 20, padding: 30 },
  text: { textAlign: 'center', textTransform: 'capitalize' },
});
