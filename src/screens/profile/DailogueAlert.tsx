import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { unlessLoggedOut } from '@/api/sameAccount';
import { tellFailure } from '@/components/answers/tellFailure';
import { Overlay } from '@/components/float/Overlay';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { ownPicturePlace } from '@/components/people/comingPicture';
import { Button } from '@/components/press/Buttons';
import { cameraFailure } from '@/foundation/face';
import { type ImageSource, pickImage } from '@/platform/images';
import { hideAlertAction, removeUserImageAction, updateImageAction } from '@/state/actions';
import { useAppDispatch, useAppSelector } from '@/state/hooks';

const picture = { maxWidth: 300, maxHeight: 320, crop: true, quality: 0.8, leavesNoFile: true };

/** When the present picture was chosen, or taken away: one that was chosen before that and comes late is wanted no more. */
let decidedAt = 0;

/** Changes the own profile picture. It stands once, above the screens; the store opens it. */
export function DailogueAlert() {
  const isOpen = useAppSelector(({ user }) => user.showAlert);
  return isOpen && <PictureDialog />;
}

function PictureDialog() {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const isRemoving = useAppSelector(({ user }) => user.removeProfileImageAttempt);
  const hasPicture = useAppSelector(({ auth }) => Boolean(auth.userProfile.profile_picture));
  const close = () => dispatch(hideAlertAction());

  /** A new one may be on its way for long: the present one shows that until it has come. */
  async function change(source: ImageSource) {
    close();
    const chosenAt = Date.now();
    try {
      // Whoever logs in meanwhile gets nobody else's.
      const picked = await unlessLoggedOut(pickImage(source, { ...picture, into: ownPicturePlace() }));
      if (!picked || chosenAt < decidedAt) return;
      decidedAt = chosenAt;
      dispatch(updateImageAction({ data: picked.data, mime: picked.type }));
    } catch (error) {
      console.log('No picture', error);
      tellFailure(source === 'camera' ? cameraFailure(error) : new Error(t('This file can not be read')));
    }
  }

  function remove() {
    decidedAt = Date.now();
    dispatch(removeUserImageAction());
  }

  return (
    <Overlay label="Update your profile image" onBackdropPress={close} style={styles.dialog}>
      <Text style={styles.title}>{t('Update your profile image')}</Text>
      <View style={styles.buttons}>
        {hasPicture && (
          <Button
            title="Remove"
            backgroundColor="#fff"
            color={colors.danger}
            loading={isRemoving}
            onPress={remove}
            style={styles.button}
          />
        )}
        <Button title="Camera" disabled={isRemoving} onPress={() => change('camera')} style={styles.button} />
        <Button title="Albums" disabled={isRemoving} onPress={() => change('album')} style={styles.button} />
      </View>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  dialog: { gap: 20, backgroundColor: colors.dark },
  title: { ...typeface('medium', 16, '#fff'), textAlign: 'center' },
  buttons: { flexDirection: 'row', gap: 10 },
  button: { flex: 1, paddingHorizontal: 8 },
});
