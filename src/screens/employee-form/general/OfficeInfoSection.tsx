import { Card } from '@/components/looks/Card';
import { SectionTitle } from '@/components/looks/SectionTitle';
import { RecordSelect } from '@/components/select/RecordSelect';
import { SelectModal } from '@/components/select/SelectModal';
import { buildTree } from '@/foundation/departments';
import type { EmployeeForm } from '../useEmployeeForm';

/** Where in the company the new employee works, and for whom. */
export function OfficeInfoSection({ form, change, errors, options, isLoading }: EmployeeForm) {
  const select = { searchable: true, loading: isLoading };

  return (
    <>
      <SectionTitle title="office info" />
      <Card>
        <RecordSelect
          {...select}
          label="office"
          placeholder="select office"
          data={options?.company_offices?.data}
          value={form.office_id}
          onChange={(office_id) => change({ office_id })}
          error={errors.office_id}
        />
        <RecordSelect
          {...select}
          label="department"
          placeholder="select department"
          isNested
          data={buildTree(options?.company_departments?.data)}
          value={form.department_id}
          onChange={(department_id) => change({ department_id })}
          error={errors.department_id}
        />
        <RecordSelect
          {...select}
          label="position"
          placeholder="select position"
          data={options?.companyPositionsMenu}
          value={form.position_id}
          onChange={(position_id) => change({ position_id })}
          error={errors.position_id}
        />
        <RecordSelect
          {...select}
          label="role"
          placeholder="select role"
          data={options?.user?.availableAccessLevels}
          value={form.role_id}
          onChange={(role_id) => change({ role_id })}
          error={errors.role_id}
        />
        <RecordSelect
          {...select}
          label="direct manager"
          data={options?.managers}
          isListed={({ id }) => !form.copied_managers.includes(id ?? '')}
          value={form.manager_id}
          onChange={(manager_id) => change({ manager_id })}
          error={errors.manager_id}
        />
        <SelectModal
          {...select}
          label="copied manager"
          data={options?.managers}
          isListed={({ id }) => id !== form.manager_id}
          optionLabel="name"
          optionVal="id"
          isMultiple
          value={form.copied_managers}
          onChange={(copied_managers) => change({ copied_managers })}
        />
      </Card>
    </>
  );
}
