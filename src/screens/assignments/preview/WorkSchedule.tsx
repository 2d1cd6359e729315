import { View } from 'react-native';
import { Labelled } from '@/components/form/Labelled';
import { useAllowCostCenter } from '@/components/hooks/companySettings';
import { textKey } from '@/foundation/i18n';
import type { AssignmentDetails } from './assignmentDetails';
import { Band } from './Band';
import { Line } from './Line';

/** What is worked, and what becomes of the usual shifts. */
export function WorkSchedule({ assignment }: { assignment: AssignmentDetails }) {
  const { allowCostCenter } = useAllowCostCenter();
  const { isFlex, timing, firstHalf, secondHalf, keepsShifts, isNormal, costCenter } = assignment;
  return (
    <Band title="work schedule">
      <Labelled label={isFlex ? 'workday template' : 'work timing'}>{timing?.name}</Labelled>
      <Line
        text={
          keepsShifts ? textKey('default shifts are retained') : textKey('default shifts are not retained')
        }
      />
      {firstHalf && <Labelled label="1st half work timing">{firstHalf}</Labelled>}
      {secondHalf && <Labelled label="2nd half work timing">{secondHalf}</Labelled>}
      {isNormal && <Line text={textKey('Treat this assignment as a normal work day')} />}
      {allowCostCenter && costCenter && (
        <View>
          <Labelled label="cost center">{costCenter}</Labelled>
        </View>
      )}
    </Band>
  );
}
