import type { Patches } from '../../patches';

export interface FactFields {
  /** Where push messages for this device go. */
  device_token: string | null;
  /** As the service tells it. */
  officeTime: unknown;
}

export const factPatches: Patches<FactFields> = {
  SET_DEVICE_TOKEN: ({ payload }) => ({ device_token: payload }),
  FETCH_OFFICE_TIME_SUCCESS: ({ payload }) => ({ officeTime: payload }),
};
