import { client } from '../../../api/client';
import {
  FLEX_OPEN_REQUEST,
  LEAVE_MUTATION,
  openRequestMutation,
} from '../../../api/documents/request-creation';
import { requestCommentMutation } from '../../../api/documents/request-review';
import { isRecord } from '../../../api/errors';
import { sendNew } from '../../../components/answers/sendOnce';
import { localizeFns } from '../../../foundation/localize';
import { OPEN_REQUEST } from '../../../foundation/requests';
import type { RequestForm } from './requestForm';
import { requestOfDay } from './requestOfDay';
import type { Asked } from './requestParts';
import { isFiledFlexible, serializeRequest } from './serializeRequest';

/** The number of the new request, which every kind is answered with in its own way; a refusal is thrown. */
function numberOf(answer: unknown) {
  const outcome = isRecord(answer) ? answer : {};
  const request = outcome.flex_request ?? outcome.request ?? outcome;
  if (isRecord(request) && typeof request.id === 'string') return request.id;
  throw new Error(String(outcome.message || localizeFns('Something went wrong')));
}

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

async function writeComment(id: string, isFlex: boolean, comment: string) {
  const variables = isFlex
    ? { isFlex, flexCommentInput: { id: null, flex_request_id: id, comment } }
    : { input: { id: null, request_id: id, comment } };
  await client.mutate({ mutation: requestCommentMutation, variables });
}

async function fileLeave(form: RequestForm, asked: Asked) {
  const { data } = await client.mutate({
    mutation: LEAVE_MUTATION,
    variables: serializeRequest(form, asked),
  });
  return numberOf(Object.values(data ?? {})[0]);
}

/** Files a request, then its comment; that of an open request is its reason and goes with it. */
export async function sendRequest(form: RequestForm, asked: Asked, comment: string) {
  const isOpen = asked.kind.type === OPEN_REQUEST;
  const file = async () => ({
    id: await (isOpen ? fileOpenRequest(form, asked, comment) : fileLeave(form, asked)),
  });
  // Others see in their list whether it was filed.
  const { id } = await (asked.isAtKiosk ? sendNew(file, () => requestOfDay(form, asked)) : file());
  if (!isOpen && comment.trim()) {
    // The request stands even where its comment is lost.
    await writeComment(id, isFiledFlexible(form, asked), comment).catch(() => {});
  }
  return id;
}
