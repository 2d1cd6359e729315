import type { OperationVariables, TypedDocumentNode } from '@apollo/client';
import { client } from '@/api/client';
import { unlessLoggedOut } from '@/api/sameAccount';
import { askService } from '@/components/answers/askService';

// How attempts reach the service. What it tells after whoever began one has logged out never arrives: nobody else is greeted,
// asked or refused because of it.

type Document<Answer, Variables> = TypedDocumentNode<Answer, Variables>;

interface Query<Answer, Variables> {
  query: Document<Answer, Variables>;
  variables: NoInfer<Variables>;
}

interface Mutation<Answer, Variables> {
  mutation: Document<Answer, Variables>;
  variables: NoInfer<Variables>;
}

export const attendanceClient = {
  query: <Answer, Variables extends OperationVariables>(asked: Query<Answer, Variables>) =>
    unlessLoggedOut(client.query<Answer, OperationVariables>(asked)),
  mutate: <Answer, Variables extends OperationVariables>(sent: Mutation<Answer, Variables>) =>
    unlessLoggedOut(client.mutate<Answer, OperationVariables>(sent)),
};

export const askUnlessLoggedOut = <Answer, Variables extends OperationVariables>(
  query: Document<Answer, Variables>,
  variables: NoInfer<Variables>,
) => unlessLoggedOut(askService(query, variables));
