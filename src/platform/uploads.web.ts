import type { UploadFile } from './types';

export type { UploadFile } from './types';

/** Tells the GraphQL client which values of its variables travel as file parts. */
export const isUploadFile = (value: unknown): value is UploadFile => value instanceof File;

/** The GraphQL client knows how to. */
export const appendFile = undefined;

/** Clears away the phone's copies of files that have been sent. A browser has none. */
export function discard(_sent: readonly UploadFile[]) {}

/** The same for what was never sent. */
export function discardPicked() {}

/** The same file under the name that the service expects. */
export const renamed = (file: UploadFile, name: string): UploadFile =>
  file instanceof File ? new File([file], name, { type: file.type }) : file;
