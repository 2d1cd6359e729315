import { useTranslation } from 'react-i18next';
import { ActivityIndicator, StyleSheet, Text } from 'react-native';
import { Overlay } from '@/components/float/Overlay';
import { useLiveRegion } from '@/components/hooks/useLiveRegion';
import { Glyph } from '@/components/looks/Glyph';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import type { UpdateNotice } from './updateNotice';

function Mark({ type }: Pick<UpdateNotice, 'type'>) {
  if (type === 'downloading' || type === 'installing') {
    return <ActivityIndicator size={20} color={colors.busy} />;
  }
  if (type === null) return null;

  return type === 'installed' ? (
    <Glyph name="doubleCheck" size={30} color="#238f27" strokeWidth={2} />
  ) : (
    <Glyph name="close" size={30} color="#ff6a6a" strokeWidth={2} />
  );
}

/** Tells what becomes of an update while it is fetched and installed. */
export function UpdateIndicator({ modalInfo: { isOpen, type, message } }: { modalInfo: UpdateNotice }) {
  const { t } = useTranslation();
  const region = useLiveRegion(isOpen);
  if (!isOpen) return null;

  return (
    <Overlay label={message} style={styles.box}>
      <Mark type={type} />
      <Text ref={region} aria-live="polite" style={styles.text}>
        {t(message)}
      </Text>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    width: 'auto',
    marginHorizontal: 30,
    minWidth: 300,
    padding: 15,
    borderRadius: 10,
  },
  text: { flexShrink: 1, ...typeface('medium', 14, '#444'), textTransform: 'capitalize' },
});
