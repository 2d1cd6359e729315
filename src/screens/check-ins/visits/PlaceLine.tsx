import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { DialogSubject } from '@/components/float/DialogSubject';
import { Crosshair } from '@/components/icons/signs';
import { colors, sharedStyles } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { textStart } from '@/platform/direction';

interface PlaceLineProps {
  /** Translation key; without it the name stands alone. */
  caption?: string;
  name: string | null | undefined;
}

/** Where the user checks in or out. */
export function PlaceLine({ caption, name }: PlaceLineProps) {
  const { t } = useTranslation();

  return (
    <DialogSubject style={styles.line}>
      <Crosshair size={26} />
      <View style={styles.texts}>
        {caption && <Text style={[sharedStyles.value, styles.caption]}>{t(caption)}</Text>}
        <Text style={styles.name}>{name}</Text>
      </View>
    </DialogSubject>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1 },
  caption: typeface('regular', 13, colors.muted),
  name: { ...typeface('medium', 16, colors.dark), textAlign: textStart },
});
