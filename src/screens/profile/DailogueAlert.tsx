import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { tellFailure } from '@/components/answers/tellFailure';
import { useComingFile } from '@/components/attachments/useComingFile';
import { Overlay } from '@/components/float/Overlay';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { Button } from '@/components/press/Buttons';
import { cameraFailure } from '@/foundation/face';
import { type ImageSource, pickImage } from '@/platform/images';
import { hideAlertAction, removeUserImageAction, updateImageAction } from '@/state/actions';
import { useAppDispatch, useAppSelector } from '@/state/hooks';

const picture = { maxWidth: 300, maxHeight: 320, crop: true, quality: 0.8, leavesNoFile: true };

/** Changes the own profile picture. It stands once, above the screens; the store opens it. */
export function DailogueAlert() {
  const isOpen = useAppSelector(({ user }) => user.showAlert);
  return isOpen && <PictureDialog />;
}

function PictureDialog() {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const close = () => dispatch(hideAlertAction());

  return (
    <Overlay label="Update your profile image" onBackdropPress={close} style={styles.dialog}>
      <Text style={styles.title}>{t('Update your profile image')}</Text>
      <Sources close={close} />
    </Overlay>
  );
}

function Sources({ close }: { close: () => void }) {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { into, isDrawn } = useComingFile();
  const isRemoving = useAppSelector(({ user }) => user.removeProfileImageAttempt);
  const hasPicture = useAppSelector(({ auth }) => Boolean(auth.userProfile.profile_picture));

  async function change(source: ImageSource) {
    try {
      const picked = await pickImage(source, { ...picture, into });
      // Whoever has closed it wants no other picture, least of all the next one who logs in.
      if (!isDrawn()) return;
      if (picked) dispatch(updateImageAction({ data: picked.data, mime: picked.type }));
    } catch (error) {
      console.log('No picture', error);
      if (!isDrawn()) return;
      tellFailure(source === 'camera' ? cameraFailure(error) : new Error(t('This file can not be read')));
    }
    close();
  }

  return (
    <View style={styles.buttons}>
      {hasPicture && (
        <Button
          title="Remove"
          backgroundColor="#fff"
          color={colors.danger}
          loading={isRemoving}
          onPress={() => dispatch(removeUserImageAction())}
          style={styles.button}
        />
      )}
      <Button title="Camera" disabled={isRemoving} onPress={() => change('camera')} style={styles.button} />
      <Button title="Albums" disabled={isRemoving} onPress={() => change('album')} style={styles.button} />
    </View>
  );
}

const styles = StyleSheet.create({
  dialog: { gap: 20, backgroundColor: colors.dark },
  title: { ...typeface('medium', 16, '#fff'), textAlign: 'center' },
  buttons: { flexDirection: 'row', gap: 10 },
  button: { flex: 1, paddingHorizontal: 8 },
});
