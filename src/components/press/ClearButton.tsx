import { useTranslation } from 'react-i18next';
import { colors } from '../looks/styles';
import { GlyphButton } from './GlyphButton';

interface ClearButtonProps {
  /** What is emptied: a translation key or a finished text. */
  what: string;
  color?: string;
  onPress: () => void;
}

/** Takes a choice back. */
export function ClearButton({ what, color = colors.text, onPress }: ClearButtonProps) {
  const { t } = useTranslation();
  return (
    <GlyphButton name="close" size={18} color={color} label={`${t('clear')}: ${t(what)}`} onPress={onPress} />
  );
}
