import type { AdjustmentsParams, ScreenProps } from '@/navigation/routes';
import { EmployeeAdjustments } from './EmployeeAdjustments';
import { MyAdjustments } from './MyAdjustments';

/** Bonuses and deductions: the user's own, or those of the employees. */
export function AdjustmentsScreen({ route }: ScreenProps<AdjustmentsParams | undefined>) {
  const { isMyAdjustments = false, isBonus = true } = route.params ?? {};
  // Whoever asks for the other tab begins there.
  const start = { key: String(isBonus), startsWithBonus: isBonus };
  return isMyAdjustments ? <MyAdjustments {...start} /> : <EmployeeAdjustments {...start} />;
}
