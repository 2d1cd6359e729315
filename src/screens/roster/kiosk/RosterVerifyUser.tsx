import { StyleSheet } from 'react-native';
import { MainHeader } from '@/components/frame/MainHeader';
import { Screen } from '@/components/frame/Screen';
import { Glyph } from '@/components/looks/Glyph';
import { colors } from '@/components/looks/styles';
import { Button } from '@/components/press/Buttons';
import { captureFace } from '@/foundation/face';
import { photographFace } from './photographFace';
import { useRequestByFace } from './useRequestByFace';

/** Opens the form for a new request in the name of whoever looks into the camera of a shared device. */
export function RosterVerifyUser() {
  const { run, running } = useRequestByFace(() => photographFace(captureFace), 'error');

  return (
    <Screen scrolls header={<MainHeader title="Request Roster" />} contentStyle={styles.content}>
      <Button
        title="new request"
        icon={<Glyph name="face" size={56} color={colors.accentText} />}
        color={colors.accent}
        backgroundColor={colors.card}
        loading={running}
        onPress={() => void run()}
        style={styles.button}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', justifyContent: 'center' },
  button: {
    width: 150,
    height: 150,
    flexDirection: 'column',
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 20,
  },
});
