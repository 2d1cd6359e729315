import type { FlowView } from '../flows/useFlow';
import { FlexMissingOutTimeModal } from './FlexMissingOutTimeModal';
import { QuestionPrompt } from './QuestionPrompt';
import { WorkplaceLocationSignInOutAlert } from './WorkplaceLocationSignInOutAlert';

/** Draws what a flow asks, above the screen that holds the flow. */
export function FlowPrompts({ flow: { prompt } }: { flow: FlowView }) {
  if (!prompt) return null;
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
