import { FlowPrompts } from '../flows';
import { TemplateCard } from './TemplateCard';
import { type ClockDay, useClock } from './useClock';
import type { WorkDayTemplate } from './workDayTemplates';

interface ClockinsContainerProps extends ClockDay {
  clockinsContainer: WorkDayTemplate;
  /** Whether its day is the one in view. */
  isShown: boolean;
}

/** One work-day template of a day. Out of view it goes on with what was begun, and asks what that takes. */
export function ClockinsContainer({ clockinsContainer, isShown, ...day }: ClockinsContainerProps) {
  const { button, clockIn, clockOut } = useClock(clockinsContainer, day);

  return (
    <>
      {isShown && <TemplateCard template={clockinsContainer} button={button} />}
      <FlowPrompts flow={clockIn} />
      <FlowPrompts flow={clockOut} />
    </>
  );
}
