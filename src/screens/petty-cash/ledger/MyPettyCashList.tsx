import type { ComponentProps } from 'react';
import { PagedList } from '@/components/lists/PagedList';
import { handleDownloadAttachment, type PettyCashMovement } from './movements';
import { NewPettyCashCard } from './NewPettyCashCard';

interface MyPettyCashListProps {
  pettyCashes: ComponentProps<typeof PagedList<PettyCashMovement>>['list'];
  onEdit: (movement: PettyCashMovement) => void;
}

/** What came in, went back and was spent, newest first. */
export const MyPettyCashList = ({ pettyCashes, onEdit }: MyPettyCashListProps) => (
  <PagedList
    list={pettyCashes}
    renderItem={({ item }) => (
      <NewPettyCashCard
        pettyCash={item}
        onEdit={() => onEdit(item)}
        handleDownloadAttachment={handleDownloadAttachment}
      />
    )}
  />
);
