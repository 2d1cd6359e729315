import { useState } from 'react';
import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { MainHeader } from '@/components/frame/MainHeader';
import { Screen } from '@/components/frame/Screen';
import { TAB_BAR_ROOM } from '@/components/frame/tabBarRoom';
import { useDuringVisit } from '@/components/hooks/kioskVisit';
import { useLeftAlone } from '@/components/hooks/useLeftAlone';
import { colors } from '@/components/looks/styles';
import { backTo, tell } from '@/components/navigate';
import { getImageFromBase64Video } from '@/foundation/face';
import type { ScreenProps, SmartRosterRoutes } from '@/navigation/routes';
import { FlowPrompts } from '@/screens/attendance';
import { OfficeName } from '../OfficeName';
import { KioskActions } from './KioskActions';
import { KioskSuccess } from './KioskSuccess';
import { MultipleSignInList } from './MultipleSignInList';
import { NextStep } from './NextStep';
import { useKioskFlows } from './useKioskFlows';
import { useRequestByFace } from './useRequestByFace';

/** Below this height picture and buttons only fit side by side. */
const LOW = 500;

/** Below this one the mark of a success leaves no room for what follows it. */
const SMALL = 700;

const leave = () => backTo('SmartRosterInitialScreen');

interface Standing {
  isBusy: boolean;
  hasSucceeded: boolean;
  isAsking: boolean;
}

/** For how long the screen stays with nobody before it. */
function patienceWith({ isBusy, hasSucceeded, isAsking }: Standing) {
  // What comes later is told with the face.
  if (isBusy) return 180_000;
  if (hasSucceeded) return 10_000;
  // The form for a request tells of its success as it closes: without that it was given up.
  return isAsking ? 300 : 60_000;
}

type KioskScreenProps = ScreenProps<SmartRosterRoutes['SmartRosterScreen']>;

/** What the owner of a face can do at the kiosk, as long as they stand before it. */
export function SmartRosterScreen(props: KioskScreenProps) {
  return useDuringVisit(props.route.params.visit) && <Visit {...props} />;
}

function Visit({ route }: KioskScreenProps) {
  const { image, selectedTab, message } = route.params;
  const picture = getImageFromBase64Video(image);
  const isFlex = selectedTab === 'flex';
  const [isRecorded, setRecorded] = useState(false);
  const flows = useKioskFlows({ image, isFlex, handleShowMessage: () => setRecorded(true) });
  const [isAsking, setAsking] = useState(false);
  const request = useRequestByFace(async () => image, 'something went wrong');
  const hasSucceeded = isRecorded || message !== undefined;
  const isBusy = flows.isBusy || request.running;
  const { width, height } = useWindowDimensions();
  const isLow = height < LOW && width > height;

  useLeftAlone(leave, patienceWith({ isBusy, hasSucceeded, isAsking }));

  async function askForRequest() {
    if (await request.run()) setAsking(true);
  }

  function handleTakeAnotherAction() {
    setRecorded(false);
    setAsking(false);
    tell('SmartRosterScreen', { message: undefined });
    flows.closeMatches();
  }

  return (
    <Screen
      scrolls
      contentStyle={isLow && styles.sideBySide}
      header={
        <>
          <MainHeader title="smart roster" />
          <OfficeName />
        </>
      }
    >
      <Image
        source={{ uri: `data:image/${picture.mime};base64,${picture.data}` }}
        resizeMode="cover"
        aria-hidden
        style={[styles.picture, { height: height * 0.3 }, isLow && styles.beside]}
      />
      <View style={[styles.sheet, isLow && styles.sheetBeside]}>
        {hasSucceeded && <KioskSuccess isSmall={height < SMALL} />}
        {!hasSucceeded && flows.matches && (
          <MultipleSignInList matches={flows.matches} isFlex={isFlex} onChoose={flows.choose} />
        )}
        {!hasSucceeded && !flows.matches && (
          <KioskActions
            flows={flows}
            isFlex={isFlex}
            request={{ run: askForRequest, running: request.running }}
          />
        )}
        {(hasSucceeded || flows.matches) && (
          <NextStep title="Take another action" disabled={isBusy} onPress={handleTakeAnotherAction} />
        )}
        {/* Free at any time: the next in line doesn't wait for a service that doesn't answer. */}
        <NextStep title="Take another picture" onPress={leave} />
      </View>
      <FlowPrompts flow={flows.begin.flow} />
      <FlowPrompts flow={flows.end.flow} />
    </Screen>
  );
}

const styles = StyleSheet.create({
  sideBySide: { flexDirection: 'row' },
  beside: { flexGrow: 1, flexBasis: 0, marginEnd: 0 },
  sheetBeside: { flexGrow: 2, flexBasis: 0, marginTop: 0, paddingTop: 8, backgroundColor: undefined },
  picture: { marginHorizontal: 20, borderRadius: 20, backgroundColor: colors.track },
  sheet: {
    flexGrow: 1,
    marginTop: 16,
    paddingHorizontal: 20,
    paddingTop: 20,
    // Down to the end of the screen.
    marginBottom: -TAB_BAR_ROOM,
    paddingBottom: TAB_BAR_ROOM,
    gap: 14,
    borderTopStartRadius: 24,
    borderTopEndRadius: 24,
    backgroundColor: colors.card,
  },
});
