import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { PromptCard } from '@/components/float/PromptCard';
import { MapMarker } from '@/components/icons/signs';
import { colors, sharedStyles } from '@/components/looks/styles';
import { SelectModal } from '@/components/select/SelectModal';
import { textKey } from '@/foundation/i18n';
import { showAlert } from '@/platform/alert';
import type { PromptOf } from '../flows/flow';
import { hasChoice, locationsOf } from '../flows/places';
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
        <SelectModal
          searchable
          label={office}
          data={places.map((offered) => offered.office ?? null)}
          optionLabel="name"
          optionVal="id"
          value={choice.officeId}
          onChange={(officeId) => setChoice(chooseOffice(places, choice, officeId))}
        />
      ) : (
        <View style={styles.field}>
          <Text style={sharedStyles.label}>{t(office)}</Text>
          <Text style={styles.office}>{places[0]?.office?.name}</Text>
        </View>
      )}
      {hasChoice(place) && (
        <SelectModal
          searchable
          label={location}
          data={locationsOf(place)}
          optionLabel="name"
          optionVal="id"
          value={choice.locationId}
          onChange={(locationId) => setChoice({ ...choice, locationId })}
        />
      )}
    </PromptCard>
  );
}

const styles = StyleSheet.create({
  field: { gap: 5 },
  office: { ...sharedStyles.labelMedium, color: colors.accent },
});
