import type { ClaimsPage } from './user/claims';

export type PageParts = [
  claimRequests: ClaimsPage['claimRequests'],
  pagination: ClaimsPage['pagination'],
  pending: number,
];

/** A page of claims as the actions carry it. */
export const pageOf = (...[claimRequests, pagination, pending]: PageParts) => ({
  claimRequests,
  pagination,
  pending,
});
