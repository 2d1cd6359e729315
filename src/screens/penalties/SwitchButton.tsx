import { useChange } from '@/components/answers/useChange';
import { Button } from '@/components/press/Buttons';
import { switchPenalty } from './changePenalty';
import type { PenaltyRecord } from './penalty';

interface SwitchButtonProps {
  penalty: PenaltyRecord;
  refetch: () => unknown;
}

/** Applies a penalty or takes it back. */
export function SwitchButton({ penalty, refetch }: SwitchButtonProps) {
  const isApplied = penalty.apply_flag === true;
  const switching = useChange(() => switchPenalty(penalty), {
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
