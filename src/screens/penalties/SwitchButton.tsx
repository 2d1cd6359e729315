import { useChange } from '@/components/answers/useChange';
import { Button } from '@/components/press/Buttons';
import { type PenaltiesAsked, switchPenalty } from './changePenalty';
import { isApplied as isOn, type PenaltyRecord } from './penalty';

interface SwitchButtonProps {
  penalty: PenaltyRecord;
  asked: PenaltiesAsked;
  refetch: () => unknown;
}

/** Applies a penalty or takes it back. */
export function SwitchButton({ penalty, asked, refetch }: SwitchButtonProps) {
  const isApplied = isOn(penalty);
  const switching = useChange(() => switchPenalty(penalty, asked), {
    after: refetch,
    afterRefusal: true,
    title: 'error',
    refusalTitle: 'warning',
    about: () => penalty.employee?.user?.name,
  });

  return (
    <Button
      title={isApplied ? "don't apply" : 'apply'}
      backgroundColor={isApplied ? '#e7e9e8' : '#c4c4c4'}
      loading={switching.running}
      onPress={() => switching.run()}
    />
  );
}
