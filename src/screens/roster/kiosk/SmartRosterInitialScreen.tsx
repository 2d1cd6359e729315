import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { MainHeader } from '@/components/frame/MainHeader';
import { Screen } from '@/components/frame/Screen';
import { useCompanyAttType } from '@/components/hooks/companySettings';
import { usePendingPress } from '@/components/hooks/general';
import { endVisit, presentVisit } from '@/components/hooks/kioskVisit';
import { useInView } from '@/components/hooks/useInView';
import { Glyph } from '@/components/looks/Glyph';
import { colors } from '@/components/looks/styles';
import { openAbove } from '@/components/navigate';
import { Press } from '@/components/press/Press';
import { Tabs } from '@/components/press/Tabs';
import { textKey } from '@/foundation/i18n';
import { keepKiosk } from '@/state/actions/roster';
import { useAppDispatch } from '@/state/hooks';
import { OfficeName } from '../OfficeName';
import { photographFace } from './photographFace';
import { useUpdatesAtRest } from './useUpdatesAtRest';

type Tab = 'fixed' | 'flex';

const tabs = {
  fixed: { label: textKey('fixed'), value: 'fixed' as const },
  flex: { label: textKey('flex'), value: 'flex' as const },
};

/** The kiosk at rest: whoever steps before it has their face taken. */
export function SmartRosterInitialScreen() {
  const dispatch = useAppDispatch();
  const { hasFixed, hasFlex } = useCompanyAttType();
  const [chosen, setChosen] = useState<Tab>();
  const offered = [hasFixed && tabs.fixed, hasFlex && tabs.flex].filter((tab) => tab !== false);
  const selectedTab = chosen ?? offered[0]?.value ?? 'fixed';

  useInView(() => {
    endVisit();
    dispatch(keepKiosk(true));
  });

  const camera = usePendingPress(async () => {
    const image = await photographFace();
    if (image) openAbove('SmartRosterScreen', { image, selectedTab, visit: presentVisit() });
  });

  useUpdatesAtRest(!camera.pending, selectedTab);

  return (
    <Screen
      scrolls
      contentStyle={styles.content}
      header={
        <>
          <MainHeader title="smart roster" />
          <OfficeName />
          {offered.length > 0 && <Tabs options={offered} value={selectedTab} onChange={setChosen} />}
        </>
      }
    >
      <Press label="capture" onPress={camera.press} style={styles.camera}>
        <Glyph name="camera" size={90} color="#fff" strokeWidth={1.2} />
      </Press>
    </Screen>
  );
}

const styles = StyleSheet.create({
  content: { justifyContent: 'center', alignItems: 'center' },
  camera: {
    width: 200,
    height: 200,
    borderRadius: 100,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.deepAccent,
    boxShadow: '0px 6px 18px rgba(25, 30, 40, 0.2)',
  },
});
