import { useRef, useState } from 'react';
import { useDuringVisit } from '@/components/hooks/kioskVisit';
import { useInView } from '@/components/hooks/useInView';
import type { NewRequestParams, ScreenProps } from '@/navigation/routes';
import { NewRequest } from './NewRequest';

/** Files a request: for oneself, on behalf of an employee, or at a shared device. Whoever comes back begins anew. */
export function RequestOnBehalfScreen({ route }: ScreenProps<NewRequestParams | undefined>) {
  const [visit, setVisit] = useState(0);
  const wasLeft = useRef(false);

  const isDuringVisit = useDuringVisit(route.params?.visit);
  useInView(
    () => {
      if (wasLeft.current) setVisit((before) => before + 1);
      wasLeft.current = false;
    },
    () => {
      wasLeft.current = true;
    },
  );

  return isDuringVisit && <NewRequest key={visit} {...route.params} />;
}
