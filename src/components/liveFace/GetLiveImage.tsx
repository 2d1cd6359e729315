import { StyleSheet } from 'react-native';
import type { FaceCaptureResult } from '../../platform/types';
import type { Waiting } from '../../platform/waitingRoom';
import { Overlay } from '../Overlay';
import { CameraPreview } from './CameraPreview';

/** Records a short video of whoever stands before the phone. */
export const GetLiveImage = ({ answer }: Waiting<FaceCaptureResult>) => (
  <Overlay onBackdropPress={() => answer(null)} style={styles.panel}>
    <CameraPreview getCaptured={answer} toggleVideoFaceModal={() => answer(null)} />
  </Overlay>
);

const styles = StyleSheet.create({
  panel: { width: '100%', maxWidth: '100%', height: '100%', maxHeight: '100%', padding: 20 },
});
