/**
 * Makes a plain action that carries nothing but its type.
 */
export const hideViewAttRequestModal = () => ({ type: 'HIDE_VIEW_ATT_REQUEST_MODAL' }) as const;
