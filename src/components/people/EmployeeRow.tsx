import type { ReactNode } from 'react';
import { FieldWork, House } from '../icons/workPlaces';
import { TellingSign } from '../looks/TellingSign';
import type { Portrayed } from './Avatar';
import { OnBreak } from './OnBreak';
import { PersonRow } from './PersonRow';

interface EmployeeRowProps {
  employee: Portrayed & {
    position?: { name: string | null } | null;
    department?: { name: string | null } | null;
    on_break?: boolean | null;
  };
  /** Where somebody works today who isn't at the office; 0 or 1. */
  from_home?: number | null;
  from_field?: number | null;
  ring?: string;
  end?: ReactNode;
  onPress?: () => void;
}

/** An employee in a list of many: who it is, and where they are now. */
export function EmployeeRow({ employee, from_home, from_field, ...row }: EmployeeRowProps) {
  const { position, department, on_break } = employee;
  return (
    <PersonRow
      {...row}
      person={employee}
      detail={[position?.name, department?.name].filter(Boolean).join(' - ')}
      mark={
        Boolean(from_home) && (
          <TellingSign label={from_field ? 'work from field' : 'work from home'}>
            {from_field ? <FieldWork size={16} /> : <House size={16} />}
          </TellingSign>
        )
      }
      note={on_break && <OnBreak />}
    />
  );
}
