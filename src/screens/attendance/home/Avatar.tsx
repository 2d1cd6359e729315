import { Image, StyleSheet, Text, View } from 'react-native';
import { fonts } from '../../../components/fonts';
import { colors } from '../../../components/styles';
import { getInitials } from '../../../foundation/text';

/** One letter for each of the two names, one for somebody with a single name. */
function lettersOf(name: string | null | undefined) {
  const [first = '', last] = getInitials(name).split(' ');
  if (last === undefined) return first;
  return [...new Set([first, last])].map((word) => [...word][0]).join('');
}

export interface Portrayed {
  name?: string | null;
  profile_picture?: { path?: string | null } | null;
}

/** A person's picture, or their initials. The name belongs beside it: for screen readers it isn't there. */
export function Avatar({ person, size }: { person: Portrayed; size: number }) {
  const circle = { width: size, height: size, borderRadius: size / 2 };
  const uri = person.profile_picture?.path;

  if (uri) return <Image source={{ uri }} resizeMode="cover" aria-hidden style={[styles.picture, circle]} />;
  return (
    <View aria-hidden style={[styles.disc, circle]}>
      <Text style={[styles.letters, { fontSize: size * 0.38 }]}>{lettersOf(person.name)}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { backgroundColor: colors.track },
  disc: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#dff1fe' },
  letters: { fontFamily: fonts.semiBold, color: '#147FBE', textTransform: 'uppercase' },
});
