import { useTranslation } from 'react-i18next';
import { FilterSheet } from '@/components/float/FilterSheet';
import { Toggle } from '@/components/press/Toggle';
import { SelectModal } from '@/components/select/SelectModal';
import { buildTree, type Department } from '@/foundation/departments';
import { PRIVILEGES, passesGate } from '@/foundation/privileges';
import { useAppSelector } from '@/state/hooks';

/** In place of an id: after a login it takes a moment until the own department is known. */
const OWN = 'own';

interface DirectoryScope {
  /** Only those whom the user manages. */
  managed: boolean;
  /** null: all of them. */
  department_id: string | null;
}

/** What the directory opens with. */
export const ownDepartment: DirectoryScope = { managed: false, department_id: OWN };

const idOf = (department: string | null, own: string | null) => (department === OWN ? own : department);

export const serializeScope = ({ managed, department_id }: DirectoryScope, own: string | null) => ({
  managed,
  department_id: idOf(department_id, own),
});

interface DirectoryFilterProps {
  filter: DirectoryScope;
  setFilter: (filter: DirectoryScope) => void;
  departments: readonly (Department | null)[] | null | undefined;
  own: string | null;
}

const otherDepartments = {
  reqireMain: [PRIVILEGES.VIEW_EMPLOYEE_DIRECTORY_IN_OTHER_DEPARTMENTS],
  allowBP: true,
};

/** For those who may see more than their own department, or manage people. */
export function DirectoryFilter({ filter, setFilter, departments, own }: DirectoryFilterProps) {
  const { t } = useTranslation();
  const user = useAppSelector(({ auth }) => auth.userProfile);
  const seesOthers = passesGate(user, otherDepartments);
  if (!user.isManager && !seesOthers) return null;

  const everybody = { managed: false, department_id: null };
  return (
    <FilterSheet
      values={filter}
      initial={seesOthers ? everybody : ownDepartment}
      opening={ownDepartment}
      onApply={setFilter}
    >
      {({ managed, department_id }, change) => (
        <>
          {user.isManager && (
            <Toggle label="managed" value={managed} onChange={(managed) => change({ managed })} />
          )}
          {seesOthers && (
            <SelectModal
              label="departments"
              placeholder="All"
              data={[{ id: '', name: t('All') }, ...buildTree(departments)]}
              optionLabel="name"
              optionVal="id"
              isNested
              value={idOf(department_id, own)}
              onChange={(id) => change({ department_id: id || null })}
            />
          )}
        </>
      )}
    </FilterSheet>
  );
}
