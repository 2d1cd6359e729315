import { textKey } from '@/foundation/i18n';
import { PENDING, requestStatuses } from '../statuses';

export const ALL = 10;

export const statusChoices = [{ value: ALL, label: textKey('all') }, ...requestStatuses];

/** The service's list of statuses for one of the choices. */
export const statusCodes = (status: number) => (status === ALL ? [0, 1, PENDING] : [status]);

/** What the sheet can narrow the inbound requests down by; of each kind one. */
export interface InboundChoices {
  status: number;
  from?: string;
  to?: string;
  selectedDep: string | null;
  selectedOffice: string | null;
  selectedPositions: string | null;
  /** Only people whom the user manages directly. */
  managed: boolean;
  /** Nothing as long as the sheet has no say in it. */
  request_type_id?: string | null;
}

interface InboundFilter extends InboundChoices {
  /** Of the employee, or a part of it. */
  name: string;
}

export const initialChoices: InboundChoices = {
  status: PENDING,
  selectedDep: null,
  selectedOffice: null,
  selectedPositions: null,
  managed: false,
};

export const initialFilter: InboundFilter = { ...initialChoices, name: '' };

const listOf = (id: string | null) => (id ? [id] : null);

/** Pending requests wait whatever their dates. */
export const inboundInput = (filter: InboundFilter) => ({
  page: 'requests_list',
  ...(filter.status !== PENDING && { dateRange: { from: filter.from, to: filter.to } }),
  status: statusCodes(filter.status),
  department_id: listOf(filter.selectedDep),
  office_id: listOf(filter.selectedOffice),
  position_id: listOf(filter.selectedPositions),
  name: filter.name,
  directManaged: filter.managed,
  ...(filter.request_type_id !== undefined && { request_type_id: listOf(filter.request_type_id) ?? [] }),
});
