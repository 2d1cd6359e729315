/** Holds what scrolls with fields in it. Scroll views make room for the keyboard by themselves, but for Android's. */
export { View as KeyboardRoom } from 'react-native';
