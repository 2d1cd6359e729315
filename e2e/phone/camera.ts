import type { ChosenFile, Permission } from '../device';

/** The permission for the camera, and what stands before it. */
export class Camera {
  /** Somebody has answered the system's question. */
  private wasAsked = false;
  private seen: ChosenFile | undefined;

  constructor(private readonly forbidden: Set<Permission>) {}

  get isAllowed() {
    return this.wasAsked && !this.forbidden.has('camera');
  }

  readonly ask = () => {
    this.wasAsked = true;
    return this.isAllowed;
  };

  /** A view of the camera that is drawn before it is allowed never starts. */
  get firstEvent(): [event: string, details: object] {
    return this.isAllowed ? ['topCameraReady', {}] : ['topMountError', { message: 'It is not allowed' }];
  }

  putBefore(face: ChosenFile) {
    this.seen = face;
  }

  readonly view = () => {
    if (!this.isAllowed || !this.seen) throw new Error('The camera has not started');
    return this.seen;
  };
}
