/*
 * Renders the card in which the places for signing in and out of a shift are picked, with a
 * default location below them. The form is held by the caller: each edit goes up through `change`
 * as a partial form, and the card shows what comes back in `form`. Further check boxes appear
 * beside the default office, but only for a request on fixed hours.
 */
import { FormCheckBox } from '@/components/form/FormCheckBox';
import { Card } from '@/components/looks/Card';
import { RecordSelect } from '@/components/select/RecordSelect';
import { DEFAULT_OFFICE } from '@/foundation/constants';
import { PRIVILEGES } from '@/foundation/privileges';
import { defaultLocations, PlaceFields, placeOptions, shiftTexts, type Workplaces } from '@/screens/places';
import type { ShiftSection } from './ShiftSection';
import { officeSwitches } from './shiftForm';

/**
 * The same four settings twice, tied to different privileges, so what may be chosen for a request
 * can differ from what may be chosen when planning. The default office is the one entry without a
 * privilege beside it.
 */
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
  /** As the form began. */
  base: ShiftSection['form'];
  workPlaces: Workplaces;
  isRequest: boolean;
}

/** Where the shift is worked. */
export function ShiftPlacesCard({
  form,
  base,
  change,
  isFlex,
  errors,
  workPlaces,
  isRequest,
}: ShiftPlacesCardProps) {
  const { employeeCanSignInFrom: signIn, employeeCanSignOutFrom: signOut } = form;
  // A shift that is planned takes no such settings along.
  const hasSwitches = isRequest && !isFlex;

  // The default location is shown under the same condition by which `missingIn` asks for
  // `space_id`. With signing in at 'ANY_PLACE' the select is there and has to be filled in; at the
  // default office it is neither shown nor missed.
  return (
    <Card>
      <PlaceFields
        places={form}
        firstPlaces={base}
        change={change}
        texts={shiftTexts(isFlex)}
        options={options[isRequest ? 'request' : 'plan']}
        workPlaces={workPlaces}
        allowBP
        errors={errors}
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
          data={defaultLocations(workPlaces, form)}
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

/**
 * The names in `officeSwitches` are also the boolean keys of the form, so a switch added there
 * gets its box here without further code.
 */
const OfficeSwitches = ({ of, form, change }: OfficeSwitchesProps) =>
  officeSwitches[of].map(({ field, title }) => (
    <FormCheckBox
      key={field}
      title={title}
      value={form[field]}
      onPress={() => change({ [field]: !form[field] })}
    />
  ));
