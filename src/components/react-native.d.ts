import type { ComponentType, PropsWithChildren } from 'react';

declare module 'react-native' {
  namespace Modal {
    /** Keeps what a list tells the lists within it from those in another window. */
    const Context: ComponentType<PropsWithChildren>;
  }

  interface ViewStyle {
    /** For browsers: what is scrolled into view, such as a field that takes the focus, stays clear of so much at the end. */
    scrollPaddingBottom?: number;
  }
}
