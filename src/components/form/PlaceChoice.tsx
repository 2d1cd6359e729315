import { workPlaceSettingOptions, workPlaceSettingOptionsList } from '@/foundation/constants';
import { checkPrivileges } from '@/foundation/privileges';
import { SelectModal } from '../select/SelectModal';
import { Choices } from './Choices';
import { FieldError } from './FieldError';

type Setting = (typeof workPlaceSettingOptionsList)[number]['value'];

interface PlaceOption {
  value: Setting;
  label: string;
  /** What it takes to choose it. */
  privilege?: string;
}

/** The places that can be chosen from, in this order, each with the privilege that it takes. */
export const placeOptions = (...settings: [setting: Setting, privilege?: string][]): PlaceOption[] =>
  settings.flatMap(([setting, privilege]) =>
    workPlaceSettingOptionsList
      .filter(({ value }) => value === setting)
      .map((option) => ({ ...option, privilege })),
  );

export interface Workplace {
  id: string | null;
  name: string | null;
}

export interface PlaceChoiceProps {
  /** Translation key: what the place is for. */
  name: string;
  options: readonly PlaceOption[];
  setting: string | undefined;
  onSetting: (setting: Setting) => void;
  /** The workplaces that are meant one by one. */
  ids: readonly string[] | undefined;
  onIds: (ids: string[]) => void;
  workPlaces: readonly (Workplace | null)[] | null | undefined;
  /** Translation key; asks for the workplaces. */
  placeholder?: string;
  isLocked?: boolean;
  /** Lets the company's business partner choose all. */
  allowBP?: boolean;
  /** What is wrong with the place: a translation key, or a text of the service. */
  error?: string;
}

/** Where somebody may sign in, or out: anywhere, at some places, or at workplaces picked from a list. */
export function PlaceChoice({
  name,
  options,
  setting,
  onSetting,
  ids,
  onIds,
  workPlaces,
  placeholder = 'select work places',
  isLocked = false,
  allowBP = false,
  error,
}: PlaceChoiceProps) {
  return (
    <>
      <Choices
        name={name}
        options={options}
        value={setting}
        onChange={onSetting}
        isDisabled={({ privilege }) =>
          isLocked || (privilege !== undefined && !checkPrivileges({ privileges: [privilege], allowBP }))
        }
      />
      {setting === workPlaceSettingOptions.DEFAULT && (
        <SelectModal
          data={workPlaces}
          optionLabel="name"
          optionVal="id"
          isMultiple
          searchable
          placeholder={placeholder}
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
