import type { RequestRecord } from '@/api/records';
import type { useQuestion } from '@/components/float/useQuestion';
import { textKey } from '@/foundation/i18n';
import { subjectOf } from './card/requestTexts';

type Ask = ReturnType<typeof useQuestion>['ask'];

/** For what can't be taken back: does it after a yes to whose request it is and which. Without one it answers false. */
export const onPurpose =
  (ask: Ask, t: Parameters<typeof subjectOf>[1], act: (request: RequestRecord) => Promise<unknown>) =>
  async (request: RequestRecord) =>
    (await ask(textKey("you won't be able to revert this action"), subjectOf(request, t))) && act(request);
