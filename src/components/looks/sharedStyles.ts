import { StyleSheet } from 'react-native';
import { textStart } from '@/platform/direction';
import { colors } from './colors';
import type { Face } from './fonts';
import { typeface } from './typography';

const cardShadow = '0px 2px 1.84px rgba(0, 0, 0, 0.1)';

/** Sentences, and what people or the service wrote. Lines begin where the page's do, whatever language the text is in. */
const written = (face: Face, size: number, color: string) =>
  ({ ...typeface(face, size, color), textAlign: textStart }) as const;

/** The application's own labels and titles, with every word capitalised. */
const caption = (face: Face, size: number, color: string) =>
  ({ ...written(face, size, color), textTransform: 'capitalize' }) as const;

const payrollTitle = caption('regular', 15, colors.text);

const labelLarge = caption('regular', 16, colors.ink);

const cardRow = { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'flex-start' } as const;

/** The look of a popup menu's option list, handed to the menu as a whole. */
export const optionsStyles = {
  optionsContainer: {
    borderTopStartRadius: 15,
    borderTopEndRadius: 15,
    backgroundColor: colors.card,
    padding: 5,
  },
  optionsWrapper: { backgroundColor: colors.card },
  optionWrapper: { backgroundColor: colors.card, margin: 5 },
  optionTouchable: { underlayColor: '#F2F6F8', activeOpacity: 70 },
  optionText: { color: colors.muted },
} as const;

const entries = StyleSheet.create({
  // Screens, cards and shadows
  screenContainer: { flex: 1, backgroundColor: colors.screen, paddingHorizontal: 10, paddingVertical: 10 },
  cardStyle: {
    backgroundColor: colors.card,
    borderRadius: 10,
    paddingHorizontal: 15,
    paddingTop: 10,
    paddingBottom: 20,
    marginHorizontal: 20,
    marginBottom: 15,
    boxShadow: cardShadow,
  },
  shadow: { boxShadow: '0px 2px 1.4px rgba(0, 0, 0, 0.1)' },
  bgWhite: { backgroundColor: colors.card },
  rounded10: { borderRadius: 10 },
  rounded5: { borderRadius: 5 },
  cardUpperContainer: cardRow,
  cardUpperContainerLeft: cardRow,
  cardLowerContainer: cardRow,
  errorContainer: {
    padding: 10,
    marginHorizontal: 20,
    marginBottom: 10,
    backgroundColor: '#ffeeee',
    borderRadius: 5,
    borderStartWidth: 4,
    borderStartColor: 'red',
  },
  errorTitle: { ...typeface('bold', 16, colors.dangerText), marginBottom: 5 },

  // Texts
  label: caption('regular', 14, colors.ink),
  labelLg: labelLarge,
  labelLgMedium: labelLarge,
  labelMedium: caption('medium', 15, colors.text),
  value: written('regular', 14, colors.text),
  sectionHeader: {
    ...caption('regular', 16, colors.text),
    marginHorizontal: 20,
    marginBottom: 5,
  },
  sectionHeaderBold: {
    ...caption('semiBold', 15, colors.text),
    marginHorizontal: 20,
    marginBottom: 5,
  },
  headerBold: written('bold', 15, colors.dark),
  headerSemiBold: written('semiBold', 15, colors.dark),
  modalTitle: caption('interSemiBold', 20, colors.dark),
  userName: written('interSemiBold', 17, colors.dark),
  textDark: { color: colors.dark },
  textPrimary: { color: '#009' },
  textGreen: { color: colors.successText },
  textRed: { color: '#B04A4A' },
  validationText: { ...written('regular', 12, colors.dangerText), padding: 1 },
  error: { ...written('regular', 11, colors.dangerText), marginHorizontal: 30 },
  smallText: { ...written('regular', 11, colors.muted), fontStyle: 'italic', marginHorizontal: 30 },

  // Inputs, selects, filters and menus
  textInput: {
    flex: 1,
    height: 40,
    padding: 10,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 10,
  },
  inputContainer: {
    width: '100%',
    padding: 10,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: colors.card,
    borderWidth: 1,
    borderColor: colors.fieldBorder,
    borderRadius: 10,
  },
  inputPlaceholder: { ...caption('interMedium', 14, colors.muted), flexGrow: 1 },
  inputValue: { ...written('interMedium', 14, colors.text), flexGrow: 1, maxWidth: '96%' },
  selectLabel: caption('regular', 15, colors.text),
  dropdownPicker: { backgroundColor: colors.card, borderRadius: 5 },
  dropdownInputContainer: {
    backgroundColor: colors.card,
    borderWidth: 1,
    borderColor: colors.screen,
    alignItems: 'center',
    paddingHorizontal: 10,
    marginVertical: 10,
    borderRadius: 5,
    boxShadow: 'none',
  },
  filterContainer: { gap: 10 },
  filterText: caption('bold', 18, colors.dark),
  togglerContainer: { flexDirection: 'row', alignItems: 'center' },
  togglerLabel: { ...caption('regular', 14, colors.text), margin: 10 },

  // Payroll cards
  payRollCardSectionHeader: {
    backgroundColor: '#f1f5f6',
    marginHorizontal: -15,
    paddingHorizontal: 15,
    paddingVertical: 5,
    flexDirection: 'row',
    justifyContent: 'space-between',
  },
  payrollCardTitleStyle: payrollTitle,
  payrollCardTitleTotalStyle: caption('bold', 15, colors.text),

  // Images
  ImageLocal: { width: 40, height: 40, borderRadius: 30 },
  ImagestyleFromServer: { width: 40, height: 40, borderRadius: 30 },

  // Spacing and layout
  mt10: { marginTop: 10 },
  mt20: { marginTop: 20 },
  mb5: { marginBottom: 5 },
  mb10: { marginBottom: 10 },
  mb20: { marginBottom: 20 },
  mr10: { marginEnd: 10 },
  mr20: { marginEnd: 20 },
  mx10: { marginHorizontal: 10 },
  mx20: { marginHorizontal: 20 },
  my10: { marginVertical: 10 },
  my20: { marginVertical: 20 },
  m0: { margin: 0 },
  Nmt5: { marginTop: -5 },
  Nml5: { marginStart: -5 },
  px10: { paddingHorizontal: 10 },
  px20: { paddingHorizontal: 20 },
  py5: { paddingVertical: 5 },
  pt10: { paddingTop: 10 },
  pb5: { paddingBottom: 5 },
  pb10: { paddingBottom: 10 },
  padding10: { padding: 10 },
  gap5: { gap: 5 },
  gap10: { gap: 10 },
  gap20: { gap: 20 },
  w25: { width: '25%' },
  w50: { width: '50%' },
  w75: { width: '75%' },
  w100: { width: '100%' },
  flexRow: { flexDirection: 'row' },
  justifyBetween: { justifyContent: 'space-between' },
  justifyCenter: { justifyContent: 'center' },
  itemsCenter: { alignItems: 'center' },
  itemsEnd: { alignItems: 'flex-end' },
});

/**
 * The common look of all screens. The spacing entries are named by side and points: `mt10` is a top margin of 10,
 * `Nmt5` one of -5. Their "r" and "l" mean the end and the start of a row, so that they turn with the language.
 */
export const sharedStyles = { ...entries, optionsStyles };
