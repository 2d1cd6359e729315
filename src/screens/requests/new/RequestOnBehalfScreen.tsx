import { useDuringVisit } from '@/components/hooks/kioskVisit';
import type { NewRequestParams, ScreenProps } from '@/navigation/routes';
import { NewRequest } from './NewRequest';

/** Files a request: for oneself, on behalf of an employee, or at a shared device. */
export function RequestOnBehalfScreen({ route }: ScreenProps<NewRequestParams | undefined>) {
  const isDuringVisit = useDuringVisit(route.params?.visit);
  return isDuringVisit && <NewRequest {...route.params} />;
}
