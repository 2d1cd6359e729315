import { setTimeout as pause } from 'node:timers/promises';
import type { Words } from '../device';
import { around, isPart, isWhole, speechOf, unheardIn } from './hearing';
import { isNative } from './nativeViews';
import type { Phone } from './phone';
import { isHidden, nameOf, partsOf } from './sight';
import { type Family, hasRoom, isDisabled, isParagraph, isWindow, lineage, type View } from './views';

/** In milliseconds: while a window goes, an iPhone says what lies behind it, and nothing else to its end. */
const SETTLES = 100;
const LISTENS = 850;
const PATIENCE = 10_000;

const sounds = (wanted: Words, text: string) =>
  wanted instanceof RegExp ? wanted.test(text) : text.toLowerCase().startsWith(wanted.toLowerCase());

/** A screen reader, TalkBack or VoiceOver, and what its user does. */
export class Ear {
  /** Where the application has led its user last. */
  focus = '';
  private readonly faults = new Set<string>();
  private lines: { text: string; at: number }[] = [];
  private windows = 0;
  private settledAt = Number.NEGATIVE_INFINITY;
  private readonly known = new WeakSet<View>();
  private pressed: { family?: Family; at: number } = { at: 0 };

  constructor(private readonly phone: Phone) {}

  /** What the application had it say by itself, and it said to the end. */
  get told() {
    return this.lines.map(({ text }) => text);
  }

  follow(views: readonly View[]) {
    const { isAndroid } = this.phone;
    const changed = views.filter((view) => !this.known.has(view));
    for (const view of changed) this.known.add(view);
    for (const fault of unheardIn(changed, isAndroid)) this.faults.add(fault);
    const windows = views.filter(isWindow).length;
    if (!isAndroid && windows < this.windows) {
      this.settledAt = performance.now() + SETTLES;
      this.lines = this.lines.filter(({ at }) => at < performance.now() - SETTLES);
    }
    this.windows = windows;
  }

  tell(text: string) {
    const at = performance.now();
    if (at > this.settledAt) this.lines.push({ text, at });
  }

  /** What nobody could hear or press who doesn't see it, since this was asked last. */
  takeFaults() {
    const faults = [...this.faults];
    this.faults.clear();
    return faults;
  }

  private canBeReached(view: View) {
    const { isAndroid } = this.phone;
    if (isHidden(view) || !hasRoom(view)) return false;
    if (isWhole(view, isAndroid)) return isAndroid || !isPart(view, isAndroid);
    const hasWords = isParagraph(view) || view.props.accessibilityLabel !== undefined;
    return isAndroid && hasWords && nameOf(view) !== '' && isNative(view, true) && !isPart(view, true);
  }

  /** Where somebody comes by who goes through all that is in view. */
  private places() {
    const window = this.phone.sight.windows().at(-1);
    return window ? partsOf(window).filter((view) => this.canBeReached(view)) : [];
  }

  /** What it says on the way through all that is in view. */
  hears() {
    return this.places().map((view) => speechOf(view, this.phone.isAndroid));
  }

  /** The application leads its user to a view, or to what it holds. */
  moveTo(view: View) {
    const { isAndroid } = this.phone;
    if (!isNative(view, isAndroid)) this.faults.add(`"${nameOf(view)}": nobody is led to it`);
    const place = partsOf(view).find((part) => this.canBeReached(part));
    if (place) this.focus = speechOf(place, isAndroid);
  }

  private async find(words: Words) {
    const { isAndroid } = this.phone;
    const end = performance.now() + PATIENCE;
    const isMeant = (view: View) => !isDisabled(view) && sounds(words, speechOf(view, isAndroid));
    for (;;) {
      const view = this.places().find(isMeant);
      if (view) return view;
      if (performance.now() > end) throw new Error(`No "${words}" in: ${this.hears().join(' | ')}`);
      await pause(20);
    }
  }

  /** Goes to what sounds like this, and taps twice anywhere. Whoever presses the same thing again has listened first. */
  async presses(words: Words) {
    const view = await this.find(words);
    const { family, at } = this.pressed;
    if (view.family === family) await pause(at + LISTENS - performance.now());
    await this.press(view.family.drawn ?? view);
  }

  /** Taps on at once, so many milliseconds later for the application: on whatever stands in that place by then. */
  async pressesOn(words: Words, rest: number) {
    const view = await this.find(words);
    const at = performance.now();
    const place = this.middleOf(view);
    await this.press(view, at);
    await pause(at + rest - performance.now());
    const next = [...lineage(this.phone.sight.at(place))].find((part) => this.canBeReached(part));
    if (next) await this.press(next, at + rest);
  }

  private middleOf(view: View) {
    const { x, y, width, height } = this.phone.screen.frameOf(view);
    return { x: x + width / 2, y: y + height / 2 };
  }

  private async press(view: View, timeStamp = performance.now()) {
    const { screen, finger, isAndroid } = this.phone;
    this.pressed = { family: view.family, at: timeStamp };
    finger.reveal(view);
    if (isAndroid) {
      if (view.props.focusable) screen.send(view, 'topClick', { timeStamp });
    } else if (view.props.onAccessibilityTap) screen.send(view, 'topAccessibilityTap', { timeStamp });
    // It has the middle touched, whatever lies above.
    else await finger.tap(this.middleOf(view));
    await pause(20);
  }

  /** The gesture for "back"; with VoiceOver two fingers draw a Z. */
  async leaves() {
    if (this.phone.isAndroid) return this.phone.goBack();
    const [place] = this.places();
    const isWayOut = (part: View) => part.props.onAccessibilityEscape && isNative(part, false);
    const way = place && [...around(place)].find(isWayOut);
    if (!way) throw new Error('There is no way out');
    this.phone.screen.send(way, 'topAccessibilityEscape');
    await pause(20);
  }
}
