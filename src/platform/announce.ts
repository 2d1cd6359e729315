import { AccessibilityInfo } from 'react-native';

/** Has screen readers say a line, once. */
export const announce = (text: string) => AccessibilityInfo.announceForAccessibility(text);
