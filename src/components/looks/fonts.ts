import { Inter_500Medium } from '@expo-google-fonts/inter/500Medium';
import { Inter_600SemiBold } from '@expo-google-fonts/inter/600SemiBold';
import { Poppins_400Regular } from '@expo-google-fonts/poppins/400Regular';
import { Poppins_500Medium } from '@expo-google-fonts/poppins/500Medium';
import { Poppins_600SemiBold } from '@expo-google-fonts/poppins/600SemiBold';
import { Poppins_700Bold } from '@expo-google-fonts/poppins/700Bold';
import { useFonts as useLoadedFonts } from 'expo-font';

/** The values of `fontFamily`. */
export const fonts = {
  regular: 'Poppins-Regular',
  medium: 'Poppins-Medium',
  semiBold: 'Poppins-SemiBold',
  bold: 'Poppins-Bold',
  interMedium: 'Inter18pt-Medium',
  interSemiBold: 'Inter18pt-SemiBold',
};

export type Face = keyof typeof fonts;

/**
 * A face as styles name it. Phones find one of the same weight for other scripts; a `fontWeight` would confuse them. Where people
 * want large letters, Android's lines grow less than those: it draws the strokes that reach out of them, too.
 */
export const faceStyle = (face: Face) => ({ fontFamily: fonts[face], overflow: 'visible' as const });

const files = {
  [fonts.regular]: Poppins_400Regular,
  [fonts.medium]: Poppins_500Medium,
  [fonts.semiBold]: Poppins_600SemiBold,
  [fonts.bold]: Poppins_700Bold,
  [fonts.interMedium]: Inter_500Medium,
  [fonts.interSemiBold]: Inter_600SemiBold,
};

/** True once texts can be drawn. A face that fails to load is drawn as the system's, so it counts as ready. */
export function useFonts() {
  const [loaded, error] = useLoadedFonts(files);
  return loaded || error !== null;
}
