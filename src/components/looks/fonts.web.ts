import { Inter_500Medium } from '@expo-google-fonts/inter/500Medium';
import { Inter_600SemiBold } from '@expo-google-fonts/inter/600SemiBold';
import { Poppins_400Regular } from '@expo-google-fonts/poppins/400Regular';
import { Poppins_500Medium } from '@expo-google-fonts/poppins/500Medium';
import { Poppins_600SemiBold } from '@expo-google-fonts/poppins/600SemiBold';
import { Poppins_700Bold } from '@expo-google-fonts/poppins/700Bold';
import { Asset } from 'expo-asset';

/**
 * The values of `fontFamily`; the system's faces draw the scripts that a file lacks, such as Arabic. Poppins knows Hindi, which
 * not every system has.
 */
export const fonts = {
  regular: 'Poppins-Regular, System',
  medium: 'Poppins-Medium, System',
  semiBold: 'Poppins-SemiBold, System',
  bold: 'Poppins-Bold, System',
  interMedium: 'Inter18pt-Medium, Poppins-Medium, System',
  interSemiBold: 'Inter18pt-SemiBold, Poppins-SemiBold, System',
};

export type Face = keyof typeof fonts;

/** The weight of the system's face. Few have a medium one, so that headings in the medium face ask for the next. */
const weights = {
  regular: '400',
  medium: '600',
  semiBold: '600',
  bold: '700',
  interMedium: '400',
  interSemiBold: '600',
} as const;

/** A face as styles name it. */
export const faceStyle = (face: Face) => ({ fontFamily: fonts[face], fontWeight: weights[face] });

// Each file is a family with a single face, which answers to every weight. The browser fetches it when a text first uses
// it, and draws that text in the system's face meanwhile.
const addFile = (name: string, file: number) =>
  document.fonts.add(
    new FontFace(name, `url(${Asset.fromModule(file).uri})`, { display: 'swap', weight: '100 900' }),
  );

if (typeof document !== 'undefined') {
  addFile('Poppins-Regular', Poppins_400Regular);
  addFile('Poppins-Medium', Poppins_500Medium);
  addFile('Poppins-SemiBold', Poppins_600SemiBold);
  addFile('Poppins-Bold', Poppins_700Bold);
  addFile('Inter18pt-Medium', Inter_500Medium);
  addFile('Inter18pt-SemiBold', Inter_600SemiBold);
}

/** True once texts can be drawn: at once in a browser. */
export function useFonts() {
  return true;
}
