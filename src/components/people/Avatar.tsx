import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { DrawnLetters } from '../looks/DrawnLetters';
import { colors } from '../looks/styles';
import { lettersOf } from './initials';

export interface Portrayed {
  name?: string | null;
  profile_picture?: { path?: string | null } | null;
}

/** A person's picture, or their initials. The name belongs beside it: for screen readers it isn't there. */
export function Avatar({ person, size = 40 }: { person: Portrayed; size?: number }) {
  const [missing, setMissing] = useState<string>();
  const circle = { width: size, height: size, borderRadius: size / 2 };
  const uri = person.profile_picture?.path;

  if (uri && uri !== missing) {
    return (
      <Image
        source={{ uri }}
        resizeMode="cover"
        onError={() => setMissing(uri)}
        aria-hidden
        style={[styles.picture, circle]}
      />
    );
  }
  return (
    <View aria-hidden style={[styles.disc, circle]}>
      <DrawnLetters letters={lettersOf(person.name).toUpperCase()} size={size * 0.38} />
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { backgroundColor: colors.track },
  disc: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#dff1fe' },
});
