import { createElement, type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Failure } from '@/components/answers/Failure';
import { newVersionAdvice } from '@/components/answers/newVersionAdvice';
import { useLasting } from '@/components/hooks/general';
import { Loader } from '@/components/looks/Loader';
import { Button } from '@/components/press/Buttons';
import { restartWhenAsked } from './restart';
import type { Script } from './Script';

/** A feature's module `screens.ts`, told by the properties that each of its screens takes. */
type Feature<Props> = Script<{ [Name in keyof Props]: (props: Props[Name]) => ReactNode }>;

/** A screen by the name that its feature exports. The feature's script is loaded when the first of its screens opens. */
export function screen<Props, Name extends keyof Props>(feature: Feature<Props>, name: Name) {
  return (props: Props[Name] & object) => (
    <OnDemand script={feature}>
      {(screens) => createElement<Props[Name] & object>(screens[name], props)}
    </OnDemand>
  );
}

/** In milliseconds. A bad connection can hang without ever failing. */
const PATIENCE = 30_000;

interface OnDemandProps<Module> {
  script: Script<Module>;
  children: (module: Module) => ReactNode;
}

/**
 * Without a connection the script can't be loaded, nor where a newer version has taken its place: then it says so, and offers another
 * try and a new start. One that comes late opens all the same.
 */
function OnDemand<Module>({ script, children }: OnDemandProps<Module>) {
  const [module, setModule] = useState(script.loaded);
  const [failed, setFailed] = useState(false);

  const open = () => script.load().then(setModule, () => setFailed(true));

  useEffect(() => {
    if (!module) open();
  }, []);

  useEffect(() => {
    if (module || failed) return;
    const timer = setTimeout(() => setFailed(true), PATIENCE);
    return () => clearTimeout(timer);
  }, [module, failed]);

  if (module) return children(module);
  if (!failed) return <Loading />;
  return (
    <Failure
      title="check your internet connection"
      advice={newVersionAdvice}
      otherWay={<Button title="restart" does="shows" backgroundColor="#fff" onPress={restartWhenAsked} />}
      onRetry={() => {
        setFailed(false);
        open();
      }}
    />
  );
}

function Loading() {
  const isSlow = useLasting(true);
  return <View style={styles.page}>{isSlow && <Loader />}</View>;
}

const styles = StyleSheet.create({ page: { flex: 1 } });
