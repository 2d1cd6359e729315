import { useTranslation } from 'react-i18next';
import { type StyleProp, Text, type TextStyle } from 'react-native';
import { timeAgo } from '@/foundation/timeAgo';
import { useNow } from '../hooks/useNow';

const MINUTE = 60_000;

interface TimeAgoProps {
  /** When something was written, in UTC. */
  of: string | null | undefined;
  style?: StyleProp<TextStyle>;
}

/** How long ago something was written, for as long as it is looked at. */
export function TimeAgo({ of, style }: TimeAgoProps) {
  const { t } = useTranslation();
  return <Text style={style}>{timeAgo(of, useNow(MINUTE), t)}</Text>;
}
