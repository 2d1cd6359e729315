import { StyleSheet } from 'react-native';
import type { FaceCaptureResult } from '@/platform/types';
import type { Waiting } from '@/platform/waitingRoom';
import { Overlay } from '../float/Overlay';
import { CameraPreview } from './CameraPreview';

/** Records a short video of whoever stands before the phone. */
export function GetLiveImage({ answer }: Waiting<FaceCaptureResult>) {
  const toggleVideoFaceModal = () => answer(null);

  return (
    <Overlay label="capture" onBackdropPress={toggleVideoFaceModal} style={styles.panel}>
      <CameraPreview getCaptured={answer} toggleVideoFaceModal={toggleVideoFaceModal} />
    </Overlay>
  );
}

const styles = StyleSheet.create({
  panel: { width: '100%', maxWidth: '100%', height: '100%', maxHeight: '100%', padding: 20 },
});
