import { useRef } from 'react';
import { isLost } from '@/api/errors';
import { useChange } from '@/components/answers/useChange';
import { Button } from '@/components/press/Buttons';
import { type PenaltyRecord, switchPenalty } from './penalty';

interface SwitchButtonProps {
  penalty: PenaltyRecord;
  refetch: () => unknown;
}

/** Applies a penalty or takes it back. */
export function SwitchButton({ penalty, refetch }: SwitchButtonProps) {
  const isApplied = penalty.apply_flag === true;
  // The record as it was read before an answer was lost.
  const inDoubt = useRef<PenaltyRecord>(null);

  const switching = useChange(
    async () => {
      // A second switch would undo the first one: while nobody knows what became of it, a press looks again.
      if (inDoubt.current === penalty) {
        await refetch();
        return false;
      }
      try {
        await switchPenalty(penalty);
      } catch (error) {
        if (isLost(error)) inDoubt.current = penalty;
        throw error;
      }
    },
    {
      after: refetch,
      afterRefusal: true,
      title: 'error',
      refusalTitle: 'warning',
      about: () => penalty.employee?.user?.name,
    },
  );

  return (
    <Button
      title={isApplied ? "don't apply" : 'apply'}
      backgroundColor={isApplied ? '#e7e9e8' : '#c4c4c4'}
      loading={switching.running}
      onPress={() => switching.run()}
    />
  );
}
