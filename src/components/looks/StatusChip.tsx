import { useTranslation } from 'react-i18next';
import { StyleSheet, Text } from 'react-native';
import { colors } from './styles';
import { typeface } from './typography';

// The grounds are the company's; their texts are darker tones of the same colours, which can be read on them.
const waiting = { color: '#994d05', backgroundColor: '#fae7c5' };
const good = { color: '#2b720b', backgroundColor: '#e2f8df' };
const bad = { color: '#b81c1c', backgroundColor: '#fbd9d8' };
const neutral = { color: colors.text, backgroundColor: colors.track };

const tones: Partial<Record<string, { color: string; backgroundColor: string }>> = {
  pending: waiting,
  unpaid: waiting,
  accepted: good,
  paid: good,
  rejected: bad,
};

interface StatusChipProps {
  /** The service's name of the status, in any letter case; its lower-case form is the translation key. */
  status: string;
  /** Translation key, where that form means something else: a leave is "unpaid" in other words than a bonus. */
  label?: string;
  /** Another one's colours, for a status that has none of its own. */
  tone?: 'pending' | 'accepted' | 'rejected';
}

/** How far a request, a payment or a claim has come. */
export function StatusChip({ status, label, tone }: StatusChipProps) {
  const { t } = useTranslation();
  const name = status.toLowerCase();
  return <Text style={[styles.chip, tones[tone ?? name] ?? neutral]}>{t(label ?? name)}</Text>;
}

const styles = StyleSheet.create({
  chip: {
    ...typeface('medium', 12),
    alignSelf: 'flex-start',
    flexShrink: 0,
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderRadius: 13,
    overflow: 'hidden',
    textTransform: 'capitalize',
  },
});
