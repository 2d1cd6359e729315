import { data } from '../../service/start';

export const march = { from: '2024-03-01', to: '2024-03-31' };

/** A page of a list of claims, as the service answers it. For tests. */
export const page = (ids: string[], currentPage = 1) =>
  data({
    data: ids.map((id) => ({ id, user: { name: 'Karim' }, amount: 30, status: 'Pending' })),
    paginatorInfo: { currentPage, hasMorePages: true, total: 7 },
  });
