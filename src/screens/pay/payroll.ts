import { isRecord } from '@/api/errors';
import { today } from '@/foundation/time';
import { withoutGaps } from '@/foundation/withoutGaps';

/** A payroll of one month, or one of the parts in which it was paid. */
export interface PayrollRecord {
  payable_amount: number | string | null;
  paid_at: string | null;
  /** The parts, each as a JSON text. */
  details?: readonly (string | null)[] | null;
  /** "External" when it is managed outside the service. */
  config_type?: string | null;
  from?: string;
  is_commission?: boolean | number;
}

/** A part as the service stores it. */
export interface PayrollDetail {
  TOTAL?: number | string;
  /** The first day of its period. */
  FROM?: string;
  IS_COMMISSION?: boolean | number;
  MANAGEMENT_TYPE?: string;
}

const isDetail = (read: unknown): read is PayrollDetail => isRecord(read);

/** The parts of a payroll; what can't be read is left out. */
export const detailsOf = ({ details }: PayrollRecord): PayrollDetail[] =>
  withoutGaps(details).flatMap((text) => {
    try {
      const read: unknown = JSON.parse(text);
      return isDetail(read) ? [read] : [];
    } catch {
      return [];
    }
  });

export const normalizeChildPayroll = (payroll: PayrollRecord, detail: PayrollDetail): PayrollRecord => ({
  payable_amount: detail.TOTAL ?? null,
  paid_at: payroll.paid_at,
  from: detail.FROM,
  is_commission: detail.IS_COMMISSION,
});

/** The first day that the payslip is about; a payroll whose parts name none has no payslip. */
export const periodStart = (payroll: PayrollRecord) =>
  payroll.details ? detailsOf(payroll)[0]?.FROM : (payroll.from ?? today());

export const isManagedExternlly = (payroll: PayrollRecord) =>
  payroll.details
    ? detailsOf(payroll).every(({ MANAGEMENT_TYPE }) => MANAGEMENT_TYPE === 'External')
    : payroll.config_type === 'External';
