import { client } from '@/api/client';
import { FLEX_OPEN_REQUEST, LEAVE_MUTATION, openRequestMutation } from '@/api/documents/request-creation';
import { numberOf } from '@/api/filedRequest';
import { type Attempts, sendNew } from '@/api/sendNew';
import { sendOnce } from '@/api/sendOnce';
import { OPEN_REQUEST } from '@/foundation/requests';
import { amongComments, writeComment } from '../comments/sendComment';
import type { RequestKey } from '../requestKey';
import { amongRequests, type Filed } from './filedRequests';
import type { RequestForm } from './requestForm';
import type { Asked } from './requestParts';
import { isFiledFlexible, serializeRequest } from './serializeRequest';

async function fileOpenRequest(form: RequestForm, { isFlex, files }: Asked, reason: string) {
  const { emp_id: employeeId, timeFrom, timeTo } = form;
  const variables = { input: { employeeId, timeFrom, timeTo, addInfo: reason, files } };
  if (isFlex) {
    const { data } = await client.mutate({ mutation: FLEX_OPEN_REQUEST, variables });
    return numberOf(data?.flex_open_request);
  }
  const { data } = await client.mutate({ mutation: openRequestMutation, variables });
  return numberOf(data?.createOpenRequest);
}

async function fileLeave(form: RequestForm, asked: Asked) {
  const { data } = await client.mutate({
    mutation: LEAVE_MUTATION,
    variables: serializeRequest(form, asked),
  });
  return numberOf(Object.values(data ?? {})[0]);
}

/** Files a request, once, and answers what names it. */
export async function sendRequest(
  attempts: Attempts,
  form: RequestForm,
  asked: Asked,
  comment: string,
): Promise<RequestKey> {
  const isOpen = asked.kind.type === OPEN_REQUEST;
  const __typename = isFiledFlexible(form, asked) ? 'FlexRequest' : 'Request';
  const { request } = await sendNew<{ request: RequestKey }, Filed>(attempts, {
    ...amongRequests(form, asked, comment),
    entered: [form, asked.files.length, isOpen && comment],
    async send() {
      const id = await (isOpen ? fileOpenRequest(form, asked, comment) : fileLeave(form, asked));
      return { request: { __typename, id } };
    },
  });
  return request;
}

/** Adds what was written beside the form; the reason of an open request went with it. */
export const addComment = (request: RequestKey, text: string) =>
  sendOnce<unknown>(
    {},
    {
      send: () => writeComment(request, { text, files: [] }),
      async isDone() {
        const { list, isSent } = amongComments(request, text);
        return (await list()).data.some(isSent);
      },
    },
  );
