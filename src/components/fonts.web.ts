import { Inter_500Medium } from '@expo-google-fonts/inter/500Medium';
import { Inter_600SemiBold } from '@expo-google-fonts/inter/600SemiBold';
import { Poppins_400Regular } from '@expo-google-fonts/poppins/400Regular';
import { Poppins_500Medium } from '@expo-google-fonts/poppins/500Medium';
import { Poppins_600SemiBold } from '@expo-google-fonts/poppins/600SemiBold';
import { Poppins_700Bold } from '@expo-google-fonts/poppins/700Bold';
import { Asset } from 'expo-asset';

const files = {
  'Poppins-Regular': Poppins_400Regular,
  'Poppins-Medium': Poppins_500Medium,
  'Poppins-SemiBold': Poppins_600SemiBold,
  'Poppins-Bold': Poppins_700Bold,
  'Inter18pt-Medium': Inter_500Medium,
  'Inter18pt-SemiBold': Inter_600SemiBold,
};

/** The values of `fontFamily`; the system's face draws the scripts that a file lacks, such as Arabic. */
export const fonts = {
  regular: 'Poppins-Regular, System',
  medium: 'Poppins-Medium, System',
  semiBold: 'Poppins-SemiBold, System',
  bold: 'Poppins-Bold, System',
  interMedium: 'Inter18pt-Medium, System',
  interSemiBold: 'Inter18pt-SemiBold, System',
};

// The browser fetches a face when a text first uses it, and draws that text in the system's face meanwhile.
if (typeof document !== 'undefined') {
  for (const [name, file] of Object.entries(files)) {
    document.fonts.add(new FontFace(name, `url(${Asset.fromModule(file).uri})`, { display: 'swap' }));
  }
}

/** True once texts can be drawn: at once in a browser. */
export function useFonts() {
  return true;
}
