import type { ComponentProps } from 'react';
import { HasPrivileges } from '@/foundation/HasPrivileges';
import { PRIVILEGES } from '@/foundation/privileges';
import { WorkButton } from './WorkButton';

/** Begins or ends a shift; for those who may sign in. */
export const SignButton = (props: ComponentProps<typeof WorkButton>) => (
  <HasPrivileges reqireMain={[PRIVILEGES.CAN_SIGN_IN]}>
    <WorkButton {...props} />
  </HasPrivileges>
);
