export {};

/** In browsers, whose types one of the checks reads, the package knows none of these. */
declare module 'expo-file-system' {
  interface File {
    size: number;
    copy(to: File): Promise<void>;
    textSync(): string;
    writeSync(text: string): void;
  }
  interface Directory {
    create(options?: { idempotent?: boolean }): void;
  }
}
