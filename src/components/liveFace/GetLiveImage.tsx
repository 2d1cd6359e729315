import { StyleSheet } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';
import type { FaceCaptureResult, FaceOptions } from '@/platform/types';
import type { Waiting } from '@/platform/waitingRoom';
import { Overlay } from '../float/Overlay';
import { colors } from '../looks/styles';
import { CameraPreview } from './CameraPreview';
import { useLeftCamera } from './useLeftCamera';
import { Whose } from './Whose';

/** Takes the face of whoever stands before the phone: its photo, on iPhones a short video. */
export function GetLiveImage({ whose, answer }: FaceOptions & Waiting<FaceCaptureResult>) {
  const toggleVideoFaceModal = () => answer(null);
  useLeftCamera(toggleVideoFaceModal);

  return (
    <Overlay label="capture" onBackdropPress={toggleVideoFaceModal} style={styles.panel}>
      <Whose name={whose} color={colors.dark} />
      <CameraPreview getCaptured={answer} toggleVideoFaceModal={toggleVideoFaceModal} />
    </Overlay>
  );
}

const MARGIN = 20;
const { top = 0, bottom = 0 } = initialWindowMetrics?.insets ?? {};

const styles = StyleSheet.create({
  panel: {
    width: '100%',
    maxWidth: '100%',
    height: '100%',
    maxHeight: '100%',
    paddingHorizontal: MARGIN,
    // It covers what the phone draws at both ends of the window.
    paddingTop: MARGIN + top,
    paddingBottom: MARGIN + bottom,
    gap: 12,
  },
});
