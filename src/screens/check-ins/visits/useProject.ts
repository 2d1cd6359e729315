import { useState } from 'react';
import { GET_USER_AVAILABLE_PROJECTS } from '@/api/documents/check-ins';
import { useAnswer } from '@/components/answers/useAnswer';
import { withoutGaps } from '@/foundation/withoutGaps';
import { useAppSelector } from '@/state/hooks';

/** The own projects, asked for whenever a check-in opens. The chosen one stays chosen for the next check-in. */
export function useProject(isOpen: boolean) {
  const id = useAppSelector(({ auth }) => auth.userProfile.id);
  const { answer, loading } = useAnswer(GET_USER_AVAILABLE_PROJECTS, isOpen ? { id } : null);
  const [chosenId, choose] = useState<string | null>(null);
  const options = withoutGaps(answer?.user?.projects);
  const chosen = options.find((project) => project.id === chosenId);

  return { options, loading, chosenId: chosen?.id ?? null, choose };
}

export type ProjectChoice = ReturnType<typeof useProject>;
