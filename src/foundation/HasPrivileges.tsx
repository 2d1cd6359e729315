import type { ReactNode } from 'react';
import { useSelector } from 'react-redux';
import { type PrivilegeGate, passesGate } from './privileges';
import type { Session } from './session';

interface Props extends PrivilegeGate {
  children?: ReactNode;
  altChildren?: ReactNode;
}

const useSession = useSelector.withTypes<Session>();

/** Shows its children to users who pass the gate, the alternative to everyone else. */
export function HasPrivileges({ children, altChildren, ...gate }: Props) {
  const passes = useSession(({ auth }) => passesGate(auth.userProfile, gate));
  return passes ? children : altChildren;
}
