import type { Prompt } from '../flows/flow';
import type { FlowView } from '../flows/useFlow';
import { FlexMissingOutTimeModal } from './FlexMissingOutTimeModal';
import { QuestionPrompt } from './QuestionPrompt';
import { WorkplaceLocationSignInOutAlert } from './WorkplaceLocationSignInOutAlert';

/** Draws what a flow asks, above the screen that holds the flow. */
export const FlowPrompts = ({ flow: { prompt } }: { flow: FlowView }) =>
  // Each question has to be read anew before it takes an answer.
  prompt && <FlowPrompt key={prompt.name} {...prompt} />;

function FlowPrompt(prompt: Prompt) {
  switch (prompt.name) {
    case 'workplaceLocationModal':
    case 'subLocationsModal':
      return <WorkplaceLocationSignInOutAlert {...prompt} />;
    case 'missingClockOutTimeModal':
      return <FlexMissingOutTimeModal {...prompt} />;
    default:
      return <QuestionPrompt {...prompt} />;
  }
}
