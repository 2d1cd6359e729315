import { FormCheckBox } from '@/components/form/FormCheckBox';
import { placeOptions, type Workplace } from '@/components/form/PlaceChoice';
import { ShiftPlaces } from '@/components/form/ShiftPlaces';
import { Card } from '@/components/looks/Card';
import { RecordSelect } from '@/components/select/RecordSelect';
import { DEFAULT_OFFICE } from '@/foundation/constants';
import { PRIVILEGES } from '@/foundation/privileges';
import { defaultLocations } from './AssignmentWorkPlaces';
import type { ShiftSection } from './ShiftSection';
import { officeSwitches } from './shiftForm';

const options = {
  request: placeOptions(
    [DEFAULT_OFFICE],
    ['ALL_COMPANY_WORKPLACES', PRIVILEGES.ALLOW_ASSIGN_ANY_WORK_PLACE_IN_COMPANY_FOR_REQUEST],
    ['ANY_PLACE', PRIVILEGES.ALLOW_ASSIGN_ANY_LOCATION_FOR_REQUEST],
    ['DEFAULT', PRIVILEGES.ALLOW_ASSIGN_SPECIFIC_WORK_PLACE_FOR_REQUEST],
  ),
  plan: placeOptions(
    [DEFAULT_OFFICE],
    ['ALL_COMPANY_WORKPLACES', PRIVILEGES.ALLOW_SELECT_ANY_WORK_PLACE_IN_COMPANY_FOR_ASSIGNMENTS],
    ['ANY_PLACE', PRIVILEGES.ALLOW_SELECT_ANY_LOCATION_FOR_ASSIGNMENTS],
    ['DEFAULT', PRIVILEGES.ALLOW_SELECT_SPECIFIC_WORK_PLACE_FOR_ASSIGNMENTS],
  ),
};

interface ShiftPlacesCardProps extends ShiftSection {
  workPlaces: readonly (Workplace | null)[] | null | undefined;
  isRequest: boolean;
}

/** Where the shift is worked. */
export function ShiftPlacesCard({
  form,
  change,
  isFlex,
  errors,
  workPlaces,
  isRequest,
}: ShiftPlacesCardProps) {
  const { workplace_setting: signIn, workplace_setting_signout: signOut } = form;
  // A shift that is planned takes no such settings along.
  const hasSwitches = isRequest && !isFlex;

  return (
    <Card>
      <ShiftPlaces
        places={form}
        change={change}
        isFlex={isFlex}
        options={options[isRequest ? 'request' : 'plan']}
        workPlaces={workPlaces}
        allowBP
        errors={{
          signIn: errors.workplace_setting ?? errors.additional_work_places,
          signOut: errors.workplace_setting_signout ?? errors.additional_work_places_signout,
        }}
        signInMore={
          hasSwitches &&
          signIn === DEFAULT_OFFICE && <OfficeSwitches of="signIn" form={form} change={change} />
        }
        signOutMore={
          hasSwitches &&
          signOut === DEFAULT_OFFICE && <OfficeSwitches of="signOut" form={form} change={change} />
        }
      />
      {signIn !== DEFAULT_OFFICE && (
        <RecordSelect
          label="default location"
          data={defaultLocations(workPlaces, signIn, form.additional_work_places)}
          searchable
          placeholder="select default location"
          error={errors.space_id}
          value={form.space_id}
          onChange={(id) => change({ space_id: id })}
        />
      )}
    </Card>
  );
}

interface OfficeSwitchesProps extends Pick<ShiftSection, 'form' | 'change'> {
  of: keyof typeof officeSwitches;
}

const OfficeSwitches = ({ of, form, change }: OfficeSwitchesProps) =>
  officeSwitches[of].map(({ field, title }) => (
    <FormCheckBox
      key={field}
      title={title}
      value={form[field]}
      onPress={() => change({ [field]: !form[field] })}
    />
  ));
