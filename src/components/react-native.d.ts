import type { ComponentType, PropsWithChildren } from 'react';

declare module 'react-native' {
  namespace Modal {
    /** Keeps what a list tells the lists within it from those in another window. */
    const Context: ComponentType<PropsWithChildren>;
  }
}
