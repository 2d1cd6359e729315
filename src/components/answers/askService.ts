import type { OperationVariables, TypedDocumentNode } from '@apollo/client';
import { client } from '@/api/client';

/** The answer to one question, straight from the service. */
export async function askService<Answer, Variables extends OperationVariables>(
  query: TypedDocumentNode<Answer, Variables>,
  variables: NoInfer<Variables>,
): Promise<Answer> {
  const { data } = await client.query<Answer, OperationVariables>({ query, variables });
  if (!data) throw new Error('The answer holds no data');
  return data;
}
