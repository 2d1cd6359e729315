import { AboveScreens } from '@/components/float/AboveScreens';
import type { Prompt } from '../flows/flow';
import type { FlowView } from '../flows/useFlow';
import { FlexMissingOutTimeModal } from './FlexMissingOutTimeModal';
import { QuestionPrompt } from './QuestionPrompt';
import { WorkplaceLocationSignInOutAlert } from './WorkplaceLocationSignInOutAlert';

/** Draws what a flow asks, wherever the user has gone since it began. */
export const FlowPrompts = ({ flow: { prompt, whose } }: { flow: FlowView }) =>
  prompt && (
    <AboveScreens>
      {/* Each question has to be read anew before it takes an answer. */}
      <FlowPrompt key={prompt.name} {...prompt} whose={whose} />
    </AboveScreens>
  );

function FlowPrompt(prompt: Prompt & Pick<FlowView, 'whose'>) {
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
