import { AboveScreens } from '@/components/float/AboveScreens';
import type { Prompt } from '../flows/flow';
import type { FlowView } from '../flows/useFlow';
import { FlexMissingOutTimeModal } from './FlexMissingOutTimeModal';
import { QuestionPrompt } from './QuestionPrompt';
import { WorkplaceLocationSignInOutAlert } from './WorkplaceLocationSignInOutAlert';

interface FlowPromptsProps {
  flow: FlowView;
  /** When the work has begun that was never ended, as far as the screen knows. */
  openSince?: string | null;
}

/** Draws what a flow asks, wherever the user has gone since it began. */
export const FlowPrompts = ({ flow: { prompt, whose }, openSince }: FlowPromptsProps) =>
  prompt && (
    <AboveScreens>
      {/* Each question has to be read anew before it takes an answer. */}
      <FlowPrompt key={prompt.name} {...prompt} whose={whose} openSince={openSince} />
    </AboveScreens>
  );

function FlowPrompt(prompt: Prompt & Pick<FlowView, 'whose'> & Pick<FlowPromptsProps, 'openSince'>) {
  switch (prompt.name) {
    case 'workplaceLocationModal':
    case 'subLocationsModal':
      return <WorkplaceLocationSignInOutAlert {...prompt} />;
    case 'missingClockOutTimeModal':
      return <FlexMissingOutTimeModal {...prompt} />;
    // A kiosk has a place of its own for what its users choose from.
    case 'multipleSignInsModal':
      return null;
    default:
      return <QuestionPrompt {...prompt} />;
  }
}
