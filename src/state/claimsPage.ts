import type { ClaimsPage } from './user/claims';

export type PageParts = [
  claimRequests: ClaimsPage['claimRequests'],
  pagination: ClaimsPage['pagination'],
  pending: number,
];

/** A page of claims as the actions carry it. */
export const claimsPage = (...[claimRequests, pagination, pending]: PageParts) => ({
  claimRequests,
  pagination,
  pending,
});
