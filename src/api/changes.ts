import { ApolloLink } from '@apollo/client/link';
import { OperationTypeNode } from 'graphql';
import { finalize } from 'rxjs';
import { beginWork } from '@/foundation/unfinished';

let ended = 0;

/** How many changes have ended; whatever became of them, what was known before may be out of date. */
export const changesEnded = () => ended;

export const countChanges = new ApolloLink((operation, forward) => {
  const answer = forward(operation);
  if (operation.operationType !== OperationTypeNode.MUTATION) return answer;
  const end = beginWork();
  return answer.pipe(
    finalize(() => {
      ended += 1;
      end();
    }),
  );
});
