import { Inter_500Medium } from '@expo-google-fonts/inter/500Medium';
import { Inter_600SemiBold } from '@expo-google-fonts/inter/600SemiBold';
import { Poppins_400Regular } from '@expo-google-fonts/poppins/400Regular';
import { Poppins_500Medium } from '@expo-google-fonts/poppins/500Medium';
import { Poppins_600SemiBold } from '@expo-google-fonts/poppins/600SemiBold';
import { Poppins_700Bold } from '@expo-google-fonts/poppins/700Bold';
import { Asset } from 'expo-asset';

/** The values of `fontFamily`; the system's faces draw the scripts that a file lacks, such as Arabic. */
export const fonts = {
  regular: 'Poppins-Regular, System',
  medium: 'Poppins-Medium, Bold-Arabic, System',
  semiBold: 'Poppins-SemiBold, Bold-Arabic, System',
  bold: 'Poppins-Bold, Bold-Arabic, System',
  interMedium: 'Inter18pt-Medium, System',
  interSemiBold: 'Inter18pt-SemiBold, Bold-Arabic, System',
};

const addFace = (name: string, source: string, more: FontFaceDescriptors) =>
  document.fonts.add(new FontFace(name, source, { display: 'swap', ...more }));

const addFile = (name: string, file: number, weight: string) =>
  addFace(name, `url(${Asset.fromModule(file).uri})`, { weight });

// The browser fetches a face when a text first uses it, and draws that text in the system's face meanwhile.
if (typeof document !== 'undefined') {
  addFile('Poppins-Regular', Poppins_400Regular, '400');
  addFile('Poppins-Medium', Poppins_500Medium, '500');
  addFile('Poppins-SemiBold', Poppins_600SemiBold, '600');
  addFile('Poppins-Bold', Poppins_700Bold, '700');
  addFile('Inter18pt-Medium', Inter_500Medium, '500');
  addFile('Inter18pt-SemiBold', Inter_600SemiBold, '600');

  // Arabic in a heavy style: "System" would draw it light, and each system has another name for its heavy Arabic face.
  const names = [
    'Segoe UI Bold',
    'Geeza Pro Bold',
    'Noto Naskh Arabic UI Bold',
    'Noto Sans Arabic Bold',
    'DejaVu Sans Bold',
  ];
  addFace('Bold-Arabic', names.map((name) => `local("${name}")`).join(), {
    weight: '700',
    unicodeRange: 'U+600-6FF, U+750-77F, U+8A0-8FF, U+FB50-FDFF, U+FE70-FEFF',
  });
}

/** True once texts can be drawn: at once in a browser. */
export function useFonts() {
  return true;
}
