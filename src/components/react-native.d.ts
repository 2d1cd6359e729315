export {};

declare module 'react-native' {
  interface ViewStyle {
    /** For browsers: what is scrolled into view, such as a field that takes the focus, stays clear of so much at the end. */
    scrollPaddingBottom?: number;
  }
}
