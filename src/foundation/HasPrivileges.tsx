import type { ReactNode } from 'react';
import { useSelector } from 'react-redux';
import { type PrivilegeGate, passesGate } from './privileges';
import type { Session } from './session';

interface Props extends PrivilegeGate {
  children?: ReactNode;
  altChildren?: ReactNode;
}

const useSession = useSelector.withTypes<Session>();

/** Whether the user passes the gate. */
export const useHasPrivileges = (gate: PrivilegeGate) =>
  useSession(({ auth }) => passesGate(auth.userProfile, gate));

/** Shows its children to users who pass the gate, the alternative to everyone else. */
export const HasPrivileges = ({ children, altChildren, ...gate }: Props) =>
  useHasPrivileges(gate) ? children : altChildren;
