/*
 * Puts the first values back when the dialog for a viewed request is hidden, with no need to know
 * which request it showed.
 */
import type { viewAttRequestQuery } from '@/api/documents/request-review';
import type { ResultOf } from '@/api/graphql';
import type { Patches } from '../../patches';
import { viewedRequestFields } from '../../user/firstValues';

/** A request for a correction, as it is looked at. */
type ViewedRequest = Partial<NonNullable<ResultOf<typeof viewAttRequestQuery>['view_request']>>;

export interface ViewedRequestFields {
  viewAttRequestModal: { isVissible: boolean; isLoading: boolean; modalMessage: string };
  /**
   * Partial, so a reader must expect each field to be missing.
   */
  viewAttRequestModalData: ViewedRequest;
}

export const viewedRequestPatches: Patches<ViewedRequestFields> = {
  HIDE_VIEW_ATT_REQUEST_MODAL: () => viewedRequestFields,
};
