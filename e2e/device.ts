import type { Page } from '@playwright/test';
import type { Position } from '../service/company';

export type Words = string | RegExp;

export type Role = Parameters<Page['getByRole']>[0];

export interface RoleOptions {
  name?: Words;
  exact?: boolean;
  checked?: boolean;
  selected?: boolean;
  includeHidden?: boolean;
}

/** Where things can be looked for: the whole screen, or a part of it. */
export interface Scope {
  getByRole(role: Role, options?: RoleOptions): Found;
  getByText(text: Words, options?: { exact?: boolean }): Found;
  getByLabel(text: Words, options?: { exact?: boolean }): Found;
  getByPlaceholder(text: Words, options?: { exact?: boolean }): Found;
}

/** What a description finds at the moment when it is asked. Browsers and phones answer it alike. */
export interface Found extends Scope {
  first(): Found;
  last(): Found;
  nth(index: number): Found;
  or(other: Found): Found;
  and(other: Found): Found;
  filter(options: { hasText?: Words; visible?: boolean }): Found;
  /** For a while, where there is a delay. */
  click(options?: { delay?: number }): Promise<void>;
  /** Twice at the same place, whatever is there by then. */
  dblclick(): Promise<void>;
  fill(text: string): Promise<void>;
  press(key: 'Enter'): Promise<void>;
  count(): Promise<number>;
  boundingBox(): Promise<{ x: number; y: number; width: number; height: number } | null>;
  textContent(): Promise<string | null>;
  allTextContents(): Promise<string[]>;
}

export interface ChosenFile {
  name: string;
  mimeType: string;
  buffer: Buffer;
}

/** What can be refused to the application. */
export type Permission = 'position' | 'camera';

/** Where lines begin. */
export type Side = 'left' | 'right';

/** The thing in a visitor's hand. */
export interface Device {
  readonly screen: Scope;
  /** Fields that can be typed into. */
  readonly fields: Found;
  /** Pictures of people and files, not those that belong to the application. */
  readonly pictures: Found;
  /** Reads a line that goes away by itself, or the alert that a device shows in its place. */
  readsNotice(text: Words): Promise<void>;
  readonly isOpen: boolean;
  /** How often the application has started. */
  readonly starts: number;
  /** The processor's work for the application, in milliseconds since some moment before. */
  work(): Promise<number>;
  open(path?: string): Promise<void>;
  restart(): Promise<void>;
  goBack(): Promise<void>;
  pullDown(): Promise<void>;
  scrollToEnd(): Promise<void>;
  moveTo(position: Position): Promise<void>;
  setConnected(isConnected: boolean): Promise<void>;
  setAllowed(what: Permission, isAllowed: boolean): Promise<void>;
  /** Lets time pass with the application in view, as "mm:ss" or "hh:mm:ss". */
  passTime(time: string): Promise<void>;
  /** Put away until then. */
  rest(until: Date): Promise<void>;
  /** Touches a place, whatever is there. */
  tap(x: number, y: number): Promise<void>;
  /** For the application no time passes meanwhile, however late the machine is. */
  atOnce(work: () => Promise<void>): Promise<void>;
  /** Touches it again after so many milliseconds: for the application it is that long, however late the machine is. */
  tapTwice(x: number, y: number, pause: number): Promise<void>;
  /** Answers the choice of a file, which a press begins; without one it is cancelled. */
  chooseFile(file: ChosenFile | null, press: () => Promise<void>): Promise<void>;
  /** Ends the application behind that choice. */
  endBehindFiles(press: () => Promise<void>): Promise<void>;
  /** Waits for the camera that is to take a picture of the face. */
  seeCamera(): Promise<void>;
  /** The camera stands open for a picture of the face: takes it, or gives up. Without a face anything is before it. */
  answerCamera(takesPhoto: boolean, face?: ChosenFile): Promise<void>;
  /** The address that a press opens outside the application. */
  addressOpenedBy(press: () => Promise<void>): Promise<string>;
  /** What the application has stored, all in one text. */
  stored(): Promise<string>;
  /** What the application knows of it by the time somebody has logged in on it. */
  readonly id: string;
  /** Stores entries as the application does, and the direction of its layout, before it starts. */
  store(entries: Record<string, string>, side: Side): Promise<void>;
  readsFrom(): Promise<Side>;
}
