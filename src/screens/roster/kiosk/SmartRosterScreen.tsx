import { useState } from 'react';
import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { MainHeader } from '../../../components/MainHeader';
import { backTo, tell } from '../../../components/navigate';
import { Screen } from '../../../components/Screen';
import { colors } from '../../../components/styles';
import type { ScreenProps, SmartRosterRoutes } from '../../../navigation/routes';
import { FlowPrompts } from '../../attendance';
import { OfficeName } from '../OfficeName';
import { KioskActions } from './KioskActions';
import { KioskSuccess } from './KioskSuccess';
import { MultipleSignInList } from './MultipleSignInList';
import { NextStep } from './NextStep';
import { useKioskFlows } from './useKioskFlows';
import { useLeftAlone } from './useLeftAlone';
import { useRequestByFace } from './useRequestByFace';

const leave = () => backTo('SmartRosterInitialScreen');

/** What the owner of a face can do at the kiosk. */
export function SmartRosterScreen({ route }: ScreenProps<SmartRosterRoutes['SmartRosterScreen']>) {
  const { image, base64Image = image, selectedTab, message } = route.params;
  const isFlex = selectedTab === 'flex';
  const [isRecorded, setRecorded] = useState(false);
  const flows = useKioskFlows({ image, isFlex, handleShowMessage: () => setRecorded(true) });
  const request = useRequestByFace(image);
  const hasSucceeded = isRecorded || message !== undefined;
  const isBusy = flows.isBusy && !flows.matches;
  const { height } = useWindowDimensions();

  useLeftAlone(leave, { isBusy: isBusy || request.running, hasSucceeded, hasAsked: request.isOpened });

  function handleTakeAnotherAction() {
    setRecorded(false);
    tell('SmartRosterScreen', { message: undefined });
    flows.closeMatches();
  }

  return (
    <Screen
      scrolls
      header={
        <>
          <MainHeader title="smart roster" />
          <OfficeName />
        </>
      }
    >
      {base64Image && (
        <Image
          source={{ uri: `data:image/${base64Image.mime.toLowerCase()};base64,${base64Image.data}` }}
          resizeMode="cover"
          aria-hidden
          style={[styles.picture, { height: height * 0.4 }]}
        />
      )}
      <View style={styles.sheet}>
        {hasSucceeded && <KioskSuccess />}
        {!hasSucceeded && flows.matches && (
          <MultipleSignInList matches={flows.matches} isFlex={isFlex} onChoose={flows.choose} />
        )}
        {!hasSucceeded && !flows.matches && <KioskActions flows={flows} isFlex={isFlex} request={request} />}
        {(hasSucceeded || flows.matches) && (
          <NextStep title="Take another action" disabled={isBusy} onPress={handleTakeAnotherAction} />
        )}
        <NextStep title="Take another picture" disabled={isBusy} onPress={leave} />
      </View>
      <FlowPrompts flow={flows.begin.flow} />
      <FlowPrompts flow={flows.end.flow} />
    </Screen>
  );
}

const styles = StyleSheet.create({
  picture: { marginHorizontal: 20, borderRadius: 20, backgroundColor: colors.track },
  sheet: {
    flexGrow: 1,
    marginTop: 16,
    paddingHorizontal: 20,
    paddingTop: 20,
    paddingBottom: 10,
    gap: 14,
    borderTopStartRadius: 24,
    borderTopEndRadius: 24,
    backgroundColor: colors.card,
  },
});
