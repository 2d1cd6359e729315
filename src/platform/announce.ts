import { AccessibilityInfo } from 'react-native';

/** In milliseconds: in which a dialog closes whose change is made. An iPhone then says what lies behind it, and nothing before. */
const TO_CLOSE = 300;

/** Has screen readers say a line, once. */
export function announce(text: string) {
  setTimeout(() => AccessibilityInfo.announceForAccessibility(text), TO_CLOSE);
}
