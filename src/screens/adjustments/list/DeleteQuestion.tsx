/*
 * Asks for confirmation in a modal that shows the person, name and amount of the chosen record. It
 * keeps no state and isModalVisible is constantly set, so the parent opens it by rendering it and
 * has to stop rendering it on dismiss.
 */
import { SwalModal } from '@/components/float/ConfirmDialog';
import { PersonRow } from '@/components/people/PersonRow';
import { AdjustmentAmount } from './AdjustmentAmount';
import type { ChosenAdjustment } from './deleteAdjustment';

interface DeleteQuestionProps {
  chosen: ChosenAdjustment;
  confirm: () => void;
  dismiss: () => void;
}

/** Asks before a record goes, and shows which: many cards behind it look alike. */
export const DeleteQuestion = ({ chosen, confirm, dismiss }: DeleteQuestionProps) => (
  <SwalModal isModalVisible msg="You Won't Be Able To Revert This !" submit={confirm} dismiss={dismiss}>
    <PersonRow
      isWhole
      person={chosen.record.user ?? {}}
      detail={chosen.record.name}
      end={<AdjustmentAmount record={chosen.record} isBonus={chosen.__typename === 'Bonus'} />}
    />
  </SwalModal>
);
