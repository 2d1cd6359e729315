import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { PromptCard } from '@/components/float/PromptCard';
import { Choices } from '@/components/form/Choices';
import { MapMarker } from '@/components/icons/signs';
import { colors, sharedStyles } from '@/components/looks/styles';
import { UserText } from '@/components/looks/UserText';
import { SelectModal } from '@/components/select/SelectModal';
import { textKey } from '@/foundation/i18n';
import { showAlert } from '@/platform/alert';
import type { PromptOf } from '../flows/flow';
import { hasChoice, locationsOf, type OfferedPlace } from '../flows/places';
import type { FlowView } from '../flows/useFlow';
import { chooseOffice, firstChoice, missingPart, placeOf } from './placeChoice';

const labels = {
  workplaceLocationModal: { office: textKey('work place'), location: textKey('location') },
  subLocationsModal: { office: textKey('Choose Office'), location: textKey('Choose Sub Location') },
};

/** The choice of the workplace, and of the sub-location where it has several. */
export function WorkplaceLocationSignInOutAlert({
  name,
  places,
  answer,
  whose,
}: PromptOf<keyof typeof labels> & Pick<FlowView, 'whose'>) {
  const { t } = useTranslation();
  const [choice, setChoice] = useState(() => firstChoice(places));
  const { office, location } = labels[name];
  const place = placeOf(places, choice.officeId);

  function submit() {
    const missing = missingPart(places, choice);
    if (missing) showAlert(t(missing));
    else answer(choice);
  }

  return (
    <PromptCard
      whose={whose}
      Icon={MapMarker}
      label={office}
      no={textKey('cancel')}
      yes={textKey('continue')}
      onNo={() => answer()}
      onYes={submit}
    >
      {places.length > 1 ? (
        <PlaceField
          label={office}
          places={places.map((offered) => offered.office)}
          value={choice.officeId}
          onChange={(officeId) => setChoice(chooseOffice(places, choice, officeId))}
        />
      ) : (
        <View style={styles.field}>
          <Text style={sharedStyles.label}>{t(office)}</Text>
          <UserText style={styles.office}>{places[0]?.office?.name}</UserText>
        </View>
      )}
      {hasChoice(place) && (
        <PlaceField
          label={location}
          places={locationsOf(place)}
          value={choice.locationId}
          onChange={(locationId) => setChoice({ ...choice, locationId })}
        />
      )}
    </PromptCard>
  );
}

/** So many places stand open. People sign in each day: a list would take them two presses more. */
const MOST_OPEN = 5;

interface PlaceFieldProps {
  /** Translation key. */
  label: string;
  places: readonly OfferedPlace['office'][];
  value: string | null;
  onChange: (id: string | null) => void;
}

function PlaceField({ label, places, value, onChange }: PlaceFieldProps) {
  const { t } = useTranslation();
  const options = places.flatMap((place) =>
    place?.id ? [{ value: place.id, label: place.name ?? '' }] : [],
  );
  if (options.length > MOST_OPEN) {
    return (
      <SelectModal
        searchable
        label={label}
        data={options}
        optionLabel="label"
        optionVal="value"
        value={value}
        onChange={onChange}
      />
    );
  }
  return (
    <View style={styles.field}>
      <Text style={sharedStyles.label}>{t(label)}</Text>
      <Choices
        name={label}
        options={options}
        skipLocalization
        value={value ?? undefined}
        onChange={onChange}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: 5 },
  office: { ...sharedStyles.labelMedium, color: colors.accent },
});
