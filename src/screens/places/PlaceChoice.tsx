import { Choices } from '@/components/form/Choices';
import { FieldError } from '@/components/form/FieldError';
import { SelectModal } from '@/components/select/SelectModal';
import { workPlaceSettingOptions, workPlaceSettingOptionsList } from '@/foundation/constants';
import { checkPrivileges } from '@/foundation/privileges';

export interface PlaceOption {
  value: string;
  /** Translation key. */
  label: string;
  /** What it takes to choose it. */
  privilege?: string;
}

type Setting = (typeof workPlaceSettingOptionsList)[number]['value'];

/** The places that can be chosen from, in this order, each with the privilege that it takes. */
export const placeOptions = (...settings: [setting: Setting, privilege?: string][]): PlaceOption[] =>
  settings.flatMap(([setting, privilege]) =>
    workPlaceSettingOptionsList
      .filter(({ value }) => value === setting)
      .map((option) => ({ ...option, privilege })),
  );

export type Workplaces = readonly ({ id: string | null; name?: string | null } | null)[] | null | undefined;

export interface PlaceChoiceProps {
  /** Translation key: what the place is for. */
  name: string;
  options: readonly PlaceOption[];
  setting: string | null | undefined;
  /** The one that stood there first, such as an employee's wish: nobody needs a right to come back to it. */
  firstSetting?: string | null;
  onSetting: (setting: string) => void;
  /** The workplaces that are meant one by one. */
  ids: readonly string[] | undefined;
  onIds: (ids: string[]) => void;
  workPlaces: Workplaces;
  /** Translation key; asks for the workplaces. */
  placeholder?: string;
  isLocked?: boolean;
  /** Lets the company's business partner choose all. */
  allowBP?: boolean;
  /** The options open as a list, and both fields have their names above them. */
  isDropDown?: boolean;
  /** What is wrong with the place: a translation key, or a text of the service. */
  error?: string;
}

/** Where somebody may sign in, or out: anywhere, at some places, or at workplaces picked from a list. */
export function PlaceChoice({
  name,
  options,
  setting,
  firstSetting,
  onSetting,
  ids,
  onIds,
  workPlaces,
  placeholder = 'select work places',
  isLocked = false,
  allowBP = false,
  isDropDown = false,
  error,
}: PlaceChoiceProps) {
  const mayChoose = ({ value, privilege }: PlaceOption) =>
    value === firstSetting || !privilege || checkPrivileges({ privileges: [privilege], allowBP });
  const isOptionDisabled = (option: PlaceOption) => isLocked || !mayChoose(option);

  return (
    <>
      {isDropDown ? (
        <SelectModal
          label={name}
          placeholder="select location"
          data={options}
          optionLabel="label"
          optionVal="value"
          skipLocalization={false}
          isOptionDisabled={isOptionDisabled}
          value={setting}
          onChange={(chosen) => chosen && onSetting(chosen)}
        />
      ) : (
        <Choices
          name={name}
          options={options}
          value={setting ?? undefined}
          onChange={onSetting}
          isDisabled={isOptionDisabled}
        />
      )}
      {setting === workPlaceSettingOptions.DEFAULT && (
        <SelectModal
          data={workPlaces}
          optionLabel="name"
          optionVal="id"
          isMultiple
          searchable
          label={isDropDown ? placeholder : undefined}
          placeholder={isDropDown ? undefined : placeholder}
          disabled={isLocked}
          isWrong={Boolean(error)}
          value={ids}
          onChange={onIds}
        />
      )}
      <FieldError>{error}</FieldError>
    </>
  );
}
