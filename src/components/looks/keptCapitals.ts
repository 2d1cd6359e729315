import { platformName } from '@/platform/device';

const asWritten = { textTransform: 'none' } as const;

/** The style that a capitalised text needs besides: iPhones would make "Hr Documents" of "HR documents". */
export const keptCapitals = (text: string) =>
  platformName === 'ios' && /[A-Za-z][A-Z]/.test(text) ? asWritten : undefined;
