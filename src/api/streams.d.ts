// Phones have these as browsers do, but their types leave them out.

interface ReadableStreamDefaultReader<R> {
  read(): Promise<{ value?: R }>;
}

interface ReadableStream<R> {
  getReader(): ReadableStreamDefaultReader<R>;
}

interface Response {
  readonly body: ReadableStream<Uint8Array<ArrayBuffer>> | null;
}

declare class TextDecoder {
  decode(piece?: Uint8Array, options?: { stream?: boolean }): string;
}
