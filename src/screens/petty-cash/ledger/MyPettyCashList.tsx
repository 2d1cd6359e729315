import type { ComponentProps } from 'react';
import { PagedList } from '@/components/lists/PagedList';
import { handleDownloadAttachment, type PettyCashMovement } from './movements';
import { NewPettyCashCard } from './NewPettyCashCard';

type List = ComponentProps<typeof PagedList<PettyCashMovement>>;

interface MyPettyCashListProps extends Pick<List, 'period' | 'onTurn'> {
  pettyCashes: List['list'];
  onEdit: (movement: PettyCashMovement) => void;
}

/** What came in, went back and was spent, newest first. */
export const MyPettyCashList = ({ pettyCashes, onEdit, ...days }: MyPettyCashListProps) => (
  <PagedList
    list={pettyCashes}
    {...days}
    renderItem={({ item }) => (
      <NewPettyCashCard
        pettyCash={item}
        onEdit={() => onEdit(item)}
        handleDownloadAttachment={handleDownloadAttachment}
      />
    )}
  />
);
