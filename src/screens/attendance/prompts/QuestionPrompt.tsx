import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { PromptCard } from '@/components/float/PromptCard';
import type { IconProps } from '@/components/icons/Icon';
import { HomeAlert, MapMarkerOff, Warning } from '@/components/icons/signs';
import { textKey } from '@/foundation/i18n';
import type { PromptOf } from '../flows/flow';
import type { FlowView } from '../flows/useFlow';

type QuestionName = 'deleteRequestsModal' | 'homeModal' | 'earlyOutModal' | 'skipLocationModal';

interface Wording {
  Icon?: (props: IconProps) => ReactNode;
  /** The question; without one the service has put it. */
  text?: string;
  no: string;
  yes: string;
  hasCloseMark?: boolean;
}

const wordings: Record<QuestionName, Wording> = {
  deleteRequestsModal: {
    text: textKey(
      'Any Permissions, Leaves, Half day requests not related to this work timing will be deleted',
    ),
    no: textKey('Discard'),
    yes: textKey('Proceed'),
  },
  homeModal: {
    Icon: HomeAlert,
    text: textKey('Are you working Remotely'),
    no: textKey('No'),
    yes: textKey('Yes'),
    hasCloseMark: true,
  },
  earlyOutModal: {
    Icon: Warning,
    text: textKey('You are signing out early are you sure you want to sign out'),
    no: textKey('Cancel'),
    yes: textKey('Yes'),
  },
  skipLocationModal: { Icon: MapMarkerOff, no: textKey('No'), yes: textKey('Yes'), hasCloseMark: true },
};

export function QuestionPrompt(prompt: PromptOf<QuestionName> & Pick<FlowView, 'whose'>) {
  const { t } = useTranslation();
  const { text = '', hasCloseMark, ...wording } = wordings[prompt.name];
  const question = 'reason' in prompt ? prompt.reason : t(text);

  return (
    <PromptCard
      {...wording}
      whose={prompt.whose}
      question={question}
      onNo={() => prompt.answer(false)}
      onYes={() => prompt.answer(true)}
      onClose={hasCloseMark ? () => prompt.answer() : undefined}
    />
  );
}
