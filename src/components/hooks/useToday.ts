import { useState } from 'react';
import { today } from '@/foundation/time';
import { useOnReturn } from './useOnReturn';

/** The present day, "YYYY-MM-DD", also on a screen that stays open past midnight. */
export function useToday() {
  const [day, setDay] = useState(today);
  useOnReturn(() => setDay(today()));
  return day;
}
