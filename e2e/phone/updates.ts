import type { Phone } from './phone';

/** What comes with the script of an update. */
interface Manifest {
  id: string;
  runtimeVersion: string;
  metadata: object;
  extra?: object;
}

/** The server of updates, and what the phone has of it. */
export class Updates {
  /** A build that names no server runs as it was installed. */
  isNamed = false;
  private newest?: Manifest;
  private fetched?: Manifest;
  private running?: Manifest;
  /** How often the application has asked for a newer version, and has begun to fetch it. */
  looks = 0;
  fetches = 0;
  /** The connection is too weak for a whole script. */
  isWeak = false;
  private listeners: ((event: object) => void)[] = [];

  constructor(private readonly phone: Phone) {}

  /** A newer version that says nothing of itself but what it must. */
  publish(id: string) {
    this.isNamed = true;
    this.newest = { id, runtimeVersion: this.phone.configuration.runtimeVersion, metadata: {}, extra: {} };
  }

  /** The version that runs; nothing for the installed one. */
  get present() {
    return this.running?.id;
  }

  private get context() {
    return { isUpdatePending: this.fetched !== undefined, isDownloading: false, downloadProgress: 0 };
  }

  /** As the library's own script calls it. */
  module() {
    const { phone, running } = this;
    let events = 0;
    this.listeners = [];
    return {
      isEnabled: this.isNamed,
      isEmbeddedLaunch: !running,
      isUsingEmbeddedAssets: !running,
      isEmergencyLaunch: false,
      emergencyLaunchReason: null,
      launchDuration: null,
      shouldDeferToNativeForAPIMethodAvailabilityInDevelopment: false,
      runtimeVersion: phone.configuration.runtimeVersion,
      checkAutomatically: 'ON_ERROR_RECOVERY',
      channel: '',
      commitTime: null,
      updateId: running?.id ?? null,
      manifest: null,
      manifestString: running ? JSON.stringify(running) : null,
      localAssets: {},
      initialContext: { ...this.context, sequenceNumber: events },
      addListener: (_: string, listener: (event: object) => void) => {
        this.listeners.push(listener);
        return { remove: () => {} };
      },
      checkForUpdateAsync: async () => {
        this.looks += 1;
        const isAvailable = this.newest !== undefined && this.newest !== (this.fetched ?? this.running);
        return {
          isAvailable,
          isRollBackToEmbedded: false,
          manifestString: JSON.stringify(this.newest ?? {}),
        };
      },
      fetchUpdateAsync: async () => {
        this.fetches += 1;
        if (this.isWeak) throw new Error('Failed to download new update');
        this.fetched = this.newest;
        events += 1;
        const context = { ...this.context, sequenceNumber: events };
        for (const listener of this.listeners) phone.engine.tell(listener, { context });
        return { isNew: true, isRollBackToEmbedded: false, manifestString: JSON.stringify(this.newest) };
      },
      reload: async () => {
        this.running = this.fetched ?? this.running;
        this.fetched = undefined;
        await phone.restart();
      },
    };
  }
}
