import { StyleSheet } from 'react-native';
import type { FaceCaptureResult, FaceOptions } from '@/platform/types';
import type { Waiting } from '@/platform/waitingRoom';
import { Overlay } from '../float/Overlay';
import { colors } from '../looks/styles';
import { CameraPreview } from './CameraPreview';
import { useLeftCamera } from './useLeftCamera';
import { Whose } from './Whose';

/** Records a short video of whoever stands before the phone. */
export function GetLiveImage({ whose, answer }: Pick<FaceOptions, 'whose'> & Waiting<FaceCaptureResult>) {
  const toggleVideoFaceModal = () => answer(null);
  useLeftCamera(toggleVideoFaceModal);

  return (
    <Overlay label="capture" onBackdropPress={toggleVideoFaceModal} style={styles.panel}>
      <Whose name={whose} color={colors.dark} />
      <CameraPreview getCaptured={answer} toggleVideoFaceModal={toggleVideoFaceModal} />
    </Overlay>
  );
}

const styles = StyleSheet.create({
  panel: { width: '100%', maxWidth: '100%', height: '100%', maxHeight: '100%', padding: 20, gap: 12 },
});
