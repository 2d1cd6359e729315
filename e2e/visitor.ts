import { readFileSync } from 'node:fs';
import { setTimeout } from 'node:timers/promises';
import { clockStartingAt, instantOf } from '../service/clock';
import type { Person, Position } from '../service/company';
import type { Service } from '../service/start';
import { accountOn } from './account';
import type { ChosenFile, Device, Found, Permission, Role, RoleOptions, Scope, Side, Words } from './device';
import { expect } from './expect';
import { middleOf } from './middleOf';
import { pickMoment } from './moments';

const pressable = ['button', 'tab', 'link', 'menuitem', 'radio', 'checkbox', 'switch', 'option'] as const;

/** In milliseconds; devices take half a second for a long press. */
const LONG_PRESS = 800;
const LOOK = 850;
/** In which an answer that has left the service shows. */
const TIME_TO_SHOW = 300;

const escaped = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');

/** The whole of a name in any letter case, whomever it is about, or what a pattern says. */
const named = (name: Words) =>
  name instanceof RegExp ? name : new RegExp(`^\\s*${escaped(name)}(,.*)?\\s*$`, 'i');

const somePicture = (): ChosenFile => ({
  name: 'icon.png',
  mimeType: 'image/png',
  buffer: readFileSync('src/Assets/images/icon.png'),
});

/**
 * Somebody with the application in hand, who finds things as people do: by what they are and how they read. The words are
 * the same with a browser and with a phone.
 */
export class Visitor {
  constructor(
    readonly device: Device,
    private readonly service: Service,
  ) {}

  // Arriving and leaving

  async opens(path?: string) {
    await this.device.open(path);
  }

  /** Begins signed in, as somebody who has logged in before. */
  async startsAs(who: Person) {
    const { entries, side } = await accountOn(this.device.id, this.service, who);
    await this.device.store(entries, side);
    await this.opens();
  }

  /** From the login form to the first screen. */
  async logsIn(who: Person) {
    await this.triesToLogIn(who);
    await expect(this.field('password')).toHaveCount(0);
  }

  /** Fills in the login form and presses the button, whatever comes of it. */
  async triesToLogIn(who: Pick<Person, 'email' | 'password'>) {
    if (!this.device.isOpen) await this.opens();
    await this.presses('login with your email');
    await this.types('email', who.email);
    await this.types('password', who.password);
    await this.presses('login');
  }

  async reloads() {
    await this.device.restart();
  }

  /** The browser's Back, Android's key, the swipe from an iPhone's edge. */
  async goesBack() {
    await this.device.goBack();
  }

  // Looking

  /** A control by its whole name, in any letter case, or by a part of it. */
  control(name: Words, within: Scope = this.device.screen): Found {
    return pressable
      .map((role) => within.getByRole(role, { name: named(name) }))
      .reduce((all, one) => all.or(one))
      .filter({ visible: true });
  }

  /** A text field by its label, else by its placeholder. */
  field(label: string, within: Scope = this.device.screen): Found {
    return within
      .getByLabel(label, { exact: true })
      .or(within.getByPlaceholder(label, { exact: true }))
      .and(this.device.fields)
      .filter({ visible: true });
  }

  /** What can be read; screens behind the present one don't count. */
  text(text: Words, within: Scope = this.device.screen): Found {
    return within.getByText(text).filter({ visible: true });
  }

  /** Anything else by what it is for screen readers, such as "timer" or "heading". */
  part(role: Role, options?: RoleOptions): Found {
    return this.device.screen.getByRole(role, options).filter({ visible: true });
  }

  dialog(name?: Words) {
    return this.part('dialog', { name });
  }

  alert(title?: Words) {
    return this.part('alertdialog', { name: title });
  }

  /** A row of a list by a text in it. */
  row(text: Words) {
    return this.part('listitem').filter({ hasText: text });
  }

  /** Pictures of people and files, not those that belong to the application. */
  pictures(within?: Found) {
    return within ? within.getByRole('img').and(this.device.pictures) : this.device.pictures;
  }

  // Doing

  async presses(name: Words, within?: Scope) {
    const control = this.control(name, within);
    await expect(control, `one control named "${name}"`).toHaveCount(1);
    await control.click();
  }

  /** Presses and holds, for what else can be done with something. */
  async holds(name: Words) {
    await this.control(name).click({ delay: LONG_PRESS });
  }

  /** With a finger at one place, the second time whatever stands there by then; the pause is in milliseconds. */
  async tapsTwice(name: Words, pause: number, within?: Scope) {
    const control = this.control(name, within);
    await expect(control).toBeEnabled();
    await setTimeout(LOOK);
    await this.device.tapTwice(...(await middleOf(control)), pause);
  }

  async types(label: string, text: string, within?: Scope) {
    const field = this.field(label, within);
    await expect(field, `one field named "${label}"`).toHaveCount(1);
    await field.fill(text);
  }

  /** Picks one or more options of a drop-down field. */
  async chooses(field: string, ...options: Words[]) {
    await this.opensField(field);
    for (const option of options) await this.presses(option);
    await this.presses('confirm', this.dialog().last());
  }

  /** Picks a day ("2024-03-15"), a time ("14:30") or both in a field for them. */
  async picks(field: string, moment: string, within?: Scope) {
    await this.opensField(field, within);
    await pickMoment(this, this.dialog().last(), moment);
  }

  private async opensField(name: string, within?: Scope) {
    await this.control(new RegExp(`^${escaped(name)}:`, 'i'), within).click();
  }

  /** Presses what asks for a file, and picks one, a picture unless given, or none. */
  async picksFile(control: Words, file: ChosenFile | null = somePicture()) {
    await this.device.chooseFile(file, () => this.presses(control));
  }

  /** Presses what asks for a file. The device has no room for both, and the application begins anew. */
  async looksForFileInVain(control: Words) {
    await this.device.endBehindFiles(() => this.presses(control));
  }

  /** The camera is open for a picture of the face: this one, where it matters whose it is. */
  async takesPhoto(face?: ChosenFile) {
    await this.device.answerCamera(true, face);
  }

  async seesCamera() {
    await this.device.seeCamera();
  }

  async closesCamera() {
    await this.device.answerCamera(false);
  }

  /** Pulls a list down to have it fetched again. */
  async pullsDown() {
    await this.device.pullDown();
  }

  /** To the end of what is there; a long list then brings more. */
  async scrollsToEnd() {
    await this.device.scrollToEnd();
  }

  /** Down a long list until something shows. */
  async scrollsTo(what: Found) {
    await expect(async () => {
      await this.scrollsToEnd();
      await expect(what).toBeVisible({ timeout: 500 });
    }).toPass();
  }

  // Living

  /** Walks there with the device. */
  async goesTo(position: Position) {
    await this.device.moveTo(position);
  }

  async forbids(what: Permission) {
    await this.device.setAllowed(what, false);
  }

  async allows(what: Permission) {
    await this.device.setAllowed(what, true);
  }

  async losesConnection() {
    await this.device.setConnected(false);
  }

  async regainsConnection() {
    await this.device.setConnected(true);
  }

  /** Leaves the application open for a while, "mm:ss" or "hh:mm:ss"; the service's clock goes on by itself. */
  async waits(time: string) {
    await this.device.passTime(time);
  }

  /** An answer that was held back arrives, and whatever comes of it shows. */
  async getsLate(answer: { release(): void }) {
    answer.release();
    await setTimeout(TIME_TO_SHOW);
  }

  /** Puts the device away and takes it out at this time ("2024-03-21 08:05:00"), which is the service's too. */
  async returnsAt(time: string) {
    const { company } = this.service;
    company.clock = clockStartingAt(time, company.timeZone);
    await this.device.rest(instantOf(time, company.timeZone));
  }

  // Seeing

  async sees(text: Words, within?: Scope) {
    await expect(this.text(text, within).first()).toBeVisible();
  }

  async doesNotSee(text: Words, within?: Scope) {
    await expect(this.text(text, within)).toHaveCount(0);
  }

  /** The title of the screen in view. */
  async isOn(title: string) {
    await expect(this.part('heading', { name: title, exact: true })).toBeVisible();
  }

  /** The side on which lines begin. */
  async readsFrom(side: Side) {
    await expect.poll(() => this.device.readsFrom(), 'the side on which lines begin').toBe(side);
  }

  /** Reads an alert and answers it with "OK". */
  async isTold(title: string, text: Words = '', answer: Words = 'OK') {
    const alert = this.device.screen.getByRole('alertdialog', { name: title, exact: true });
    await expect(alert).toContainText(text);
    await this.presses(answer, alert);
  }

  /** Nobody can tell whether something was saved: says whether it goes out once more. */
  async isAskedAgain(answer: 'confirm' | 'cancel') {
    await this.isTold('Are you sure?', 'It may have been saved already. Save it again?', answer);
  }

  /** Reads a line that goes away by itself. */
  async isNotified(text: Words) {
    await this.device.readsNotice(text);
  }

  /** A control that was pressed shows that it is at work. */
  async isKeptWaitingBy(name: Words, within?: Scope) {
    await expect(this.control(name, within)).toHaveAttribute('aria-busy', 'true');
  }
}
