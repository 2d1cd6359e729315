import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { textStart } from '@/platform/direction';
import { colors } from '../looks/styles';
import { typeface } from '../looks/typography';
import { UserText } from '../looks/UserText';
import { Press } from '../press/Press';
import { Avatar, type Portrayed } from './Avatar';

interface PersonRowProps {
  person: Portrayed;
  /** Under the name: the position or office as the service names it. */
  detail?: string | null;
  /** Under the detail. */
  note?: ReactNode;
  /** The colour of a ring around the picture, for how things stand with the person. */
  ring?: string;
  /** A small sign right after the name. */
  mark?: ReactNode;
  /** Cuts nothing, for questions: two people may be called alike, but for the end. */
  isWhole?: boolean;
  /** Draws no initials where the person has no picture. */
  hidesInitials?: boolean;
  /** At the end of the row: a status, a time or buttons. */
  end?: ReactNode;
  /** A press on the picture or the name. */
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Who it is about, at the top of a card or in a list. */
export function PersonRow({
  person,
  detail,
  note,
  ring,
  mark,
  isWhole = false,
  hidesInitials = false,
  end,
  onPress,
  style,
}: PersonRowProps) {
  const lines = isWhole ? undefined : 1;
  const hasPicture = Boolean(person.profile_picture?.path);

  return (
    <View style={[styles.row, style]}>
      <Press does="shows" onPress={onPress} style={styles.person}>
        {(hasPicture || !hidesInitials) && (
          <View style={ring !== undefined && [styles.ring, { borderColor: ring }]}>
            <Avatar person={person} />
          </View>
        )}
        <View style={styles.texts}>
          <View style={styles.nameLine}>
            <UserText numberOfLines={lines} style={styles.name}>
              {person.name ?? '--'}
            </UserText>
            {mark}
          </View>
          {detail ? (
            <UserText numberOfLines={lines} style={styles.detail}>
              {detail}
            </UserText>
          ) : null}
          {note}
        </View>
      </Press>
      {end && <View style={styles.end}>{end}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 10 },
  // With room for a picture and the beginning of a name.
  person: { flex: 1, minWidth: 110, flexDirection: 'row', alignItems: 'center', gap: 10 },
  ring: { padding: 2, borderWidth: 2, borderRadius: 24 },
  texts: { flex: 1, minWidth: 0 },
  nameLine: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  name: { flexShrink: 1, ...typeface('medium', 15, colors.dark), textAlign: textStart },
  detail: { ...typeface('regular', 12, colors.text), textAlign: textStart },
  end: { flexShrink: 0, maxWidth: '50%', flexDirection: 'row', alignItems: 'center', gap: 10 },
});
