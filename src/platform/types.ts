/** What both forms of the device modules promise to the layers above. */

export interface AlertButton {
  text: string;
  onPress?: () => void;
  style?: 'default' | 'cancel' | 'destructive';
}

/** An alert that waits to be read. */
export interface WaitingAlert {
  id: number;
  title: string;
  text: string;
  buttons: AlertButton[];
  whose?: KioskVisitor;
}

/** Whoever stood before a kiosk when something happened: by the time it is told, that may be somebody else. */
export interface KioskVisitor {
  name?: string | null;
  face?: Picture | null;
}

/** In base64, with the bare subtype of its type. */
export interface Picture {
  data: string;
  mime: string;
}

export interface Position {
  coords: {
    latitude: number;
    longitude: number;
    accuracy: number | null;
    altitude: number | null;
    altitudeAccuracy: number | null;
    heading: number | null;
    speed: number | null;
  };
  timestamp: number;
  /** True when another program invented the position; absent where the device can't tell. */
  mocked?: boolean;
}

/**
 * "revoked": refused for good, the system doesn't ask again. "off": no application may read the position now. "approximate": an
 * iPhone tells this one only roughly where it is.
 */
export type PositionPermission = 'granted' | 'denied' | 'revoked' | 'off' | 'restricted' | 'approximate';

export interface FaceOptions {
  /** Whose face is wanted: a camera that the application draws itself says so. */
  whose?: string | null;
}

export interface FaceCaptureResult {
  /** The photo or short video in base64. */
  data: string;
  /** The bare subtype of a photo's type: "jpeg"; the whole type of a video: "video/mp4". */
  mime: string;
  /** How surely a living person was photographed; null where the device doesn't measure it. */
  liveness: number | null;
  /** What can be shown of a video; it is never sent. */
  still?: Picture;
}

/** What a request can carry as a file of its own: the browser's File, or a phone's file that reads like one. */
export interface UploadFile {
  readonly name: string;
  readonly type: string;
  bytes(): Promise<Uint8Array>;
}

export interface PickedFile {
  name: string;
  /** The whole type, such as "image/jpeg"; empty when the device doesn't know it. */
  type: string;
  /** An address under which the application can show the file. */
  uri: string;
  /** The content in base64, without a data-address prefix; empty when the pick asked for none. */
  data: string;
  upload: UploadFile;
}

/** Where a picked file is to stand: in a box, and in the form around that. */
export interface FilePlace {
  box: string;
  form: string;
}

export interface PickOptions {
  /** Whether to read the content into `data`; on unless switched off. */
  base64?: boolean;
  /** The form there waits for the file. */
  into?: FilePlace;
}

export interface DocumentOptions extends PickOptions {
  /** Only pictures are offered; another file is a failure. */
  isPicture?: boolean;
  /** Large photos are made smaller to this. Other files stay as they are. */
  photos?: PictureLimits;
}

export interface PictureLimits {
  /** The largest size; a bigger picture is scaled down, a smaller one stays as it is. Long screenshots keep to the width alone. */
  maxWidth: number;
  maxHeight: number;
  /** How much a photo keeps of its detail when it is compressed, 0 to 1. */
  quality: number;
}

export interface ImageOptions extends PickOptions, PictureLimits {
  /** The picture is cut to exactly the largest size; phones let the user choose the part, in a round frame. */
  crop?: boolean;
  /** Only the content is wanted, in `data`: phones then keep no file of it. */
  leavesNoFile?: boolean;
  /** The camera looks away from the user, at something that lies before them. */
  isOfThings?: boolean;
  /** Whose picture is wanted, on a device that many share. */
  whose?: string | null;
}

export type ImageSource = 'camera' | 'album';

export type UpdateStatus =
  'checking' | 'upToDate' | 'downloading' | 'installing' | 'installed' | 'ignored' | 'failed';

export interface UpdateWatcher {
  onStatus(status: UpdateStatus): void;
  onProgress(progress: { receivedBytes: number; totalBytes: number }): void;
  /** Whether the user is in the middle of something: the notice takes all screens away, and a restart follows. */
  isBusy(): boolean;
  /** Whether a return means that the next in line steps up: then only `lookAtRest` looks. */
  isKiosk(): boolean;
}
