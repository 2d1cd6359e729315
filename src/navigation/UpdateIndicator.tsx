import { useTranslation } from 'react-i18next';
import { ActivityIndicator, StyleSheet, Text } from 'react-native';
import { fonts } from '../components/fonts';
import { Path, Svg } from '../components/icons/svg';
import { Overlay } from '../components/Overlay';
import { colors } from '../components/styles';
import type { UpdateNotice } from './updateNotice';

const doubleTick = { color: '#238f27', outline: 'M2 13l5 5L17.5 7M11.5 16.5L13 18L22.5 7' };
const cross = { color: '#ff6a6a', outline: 'M6 6l12 12M18 6L6 18' };

function Mark({ type }: Pick<UpdateNotice, 'type'>) {
  if (type === 'downloading' || type === 'installing') {
    return <ActivityIndicator size={20} color={colors.busy} />;
  }
  if (type === null) return null;

  const { color, outline } = type === 'installed' ? doubleTick : cross;
  return (
    <Svg width={30} height={30} viewBox="0 0 24 24" fill="none">
      <Path d={outline} stroke={color} strokeWidth={2} />
    </Svg>
  );
}

/** Tells what becomes of an update while it is fetched and installed. */
export function UpdateIndicator({ modalInfo: { isOpen, type, message } }: { modalInfo: UpdateNotice }) {
  const { t } = useTranslation();
  if (!isOpen) return null;

  return (
    <Overlay label={t(message)} style={styles.box}>
      <Mark type={type} />
      <Text aria-live="polite" style={styles.text}>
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
  text: { flexShrink: 1, fontSize: 14, fontFamily: fonts.medium, color: '#444', textTransform: 'capitalize' },
});
