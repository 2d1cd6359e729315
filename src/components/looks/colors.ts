/**
 * The company's colours fill grounds and strong shapes. On white they are too light to read: small texts and thin icons
 * take the darker tone, `...Text`.
 */
export const colors = {
  accent: '#009EFB',
  accentText: '#0F6EA6',
  deepAccent: '#147FBE',
  tint: '#e7f5ff',
  busy: '#23aaeb',
  gradient: ['#1997E1', '#2CB1FF'],
  danger: '#E64942',
  dangerText: '#BF2C26',
  dangerTint: '#f7dfdf',
  leaving: '#DE4243',
  success: '#22B660',
  successText: '#17753F',
  warning: '#E09428',
  warningText: '#994d05',
  screen: '#f6f7fb',
  card: '#fff',
  track: '#f1f1f1',
  border: '#DADADA',
  fieldBorder: '#d8dede',
  cardBorder: '#E6E9F0',
  placeholder: '#cacaca',
  ink: '#191919',
  dark: '#313030',
  text: '#57585A',
  muted: '#6B6C70',
} as const;

const textTones: Partial<Record<string, string>> = {
  [colors.accent]: colors.accentText,
  [colors.danger]: colors.dangerText,
  [colors.leaving]: colors.dangerText,
  [colors.success]: colors.successText,
  [colors.warning]: colors.warningText,
};

/** The tone in which small texts have one of the company's colours. */
export const textTone = (color: string) => textTones[color] ?? color;
