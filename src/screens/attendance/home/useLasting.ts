import { useEffect, useState } from 'react';

const CALM_MILLISECONDS = 300;

/** True once something has lasted for a while: a busy mark that only flashes up makes a screen restless. */
export function useLasting(isOn: boolean) {
  const [lasts, setLasts] = useState(false);

  useEffect(() => {
    if (!isOn) return;
    const timer = setTimeout(() => setLasts(true), CALM_MILLISECONDS);
    return () => {
      clearTimeout(timer);
      setLasts(false);
    };
  }, [isOn]);

  return lasts;
}
