import { textKey } from '@/foundation/i18n';
import { PRIVILEGES } from '@/foundation/privileges';
import type { PlaceOption } from '@/screens/places';

/** Where a shift may be worked besides the employee's own places. */
export const placeSettings: PlaceOption[] = [
  {
    value: 'DEFAULT',
    label: textKey('specify additional workplaces'),
    privilege: PRIVILEGES.ALLOW_ASSIGN_SPECIFIC_WORK_PLACE_FOR_SCHEDULE,
  },
  {
    value: 'ANY_PLACE',
    label: textKey('Anywhere'),
    privilege: PRIVILEGES.ALLOW_ASSIGN_ANY_LOCATION_FOR_SCHEDULE,
  },
  {
    value: 'ALL_COMPANY_WORKPLACES',
    label: textKey('Any Wokrplace in the Company'),
    privilege: PRIVILEGES.ALLOW_ASSIGN_ANY_WORK_PLACE_IN_COMPANY_FOR_SCHEDULE,
  },
  {
    value: 'ALL_WORKGROUP_WORKPLACES',
    label: textKey('Any workplace belonging to this workgroup'),
    privilege: PRIVILEGES.ALLOW_ASSIGN_ANY_WORK_PLACE_IN_WORK_GROUP_FOR_SCHEDULE,
  },
];
