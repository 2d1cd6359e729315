import { StyleSheet } from 'react-native';
import { colors, optionsStyles } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';

const entries = StyleSheet.create({
  accountsPopUpTitle: {
    ...typeface('bold', 20, colors.dark),
    textTransform: 'capitalize',
    marginVertical: 17,
  },
  popUpBtn: {
    justifyContent: 'center',
    alignItems: 'center',
    paddingVertical: 10,
    marginVertical: 5,
    borderWidth: 1,
    borderColor: 'lightgrey',
    borderRadius: 999,
  },
  popUpBtnText: { ...typeface('semiBold', 15), textTransform: 'capitalize' },
  accountContainer: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'center',
    marginBottom: 15,
    borderWidth: 1,
    borderColor: colors.fieldBorder,
    borderRadius: 10,
    padding: 10,
  },
  ImagestyleFromServer: { width: 40, height: 40, borderRadius: 35 },
});

/** The look of the saved accounts, on the login screen and in the menu's popup. */
export const DrawerContentStyle = {
  ...entries,
  accountsPopUp: {
    ...optionsStyles,
    optionsContainer: {
      backgroundColor: colors.card,
      borderTopStartRadius: 25,
      borderTopEndRadius: 25,
      paddingHorizontal: 20,
      paddingTop: 13,
      paddingBottom: 100,
    },
  },
};
