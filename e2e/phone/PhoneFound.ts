import { setTimeout as pause } from 'node:timers/promises';
import type { Found, Role, RoleOptions, Words } from '../device';
import type { Finger } from './finger';
import type { Phone } from './phone';
import { roleOf } from './roles';
import { isHidden, nameOf, partsOf, plain, textsOf } from './sight';
import { hasRoom, isDisabled, isField, isParagraph, textOf, type View } from './views';

/** How long somebody looks for a thing. */
const PATIENCE = 20_000;

/** Whether a text is what somebody looks for: a part of it in any letter case, or exactly all of it. */
export function fits(wanted: Words, text: string, isExact = false) {
  const read = plain(text);
  if (wanted instanceof RegExp) return wanted.test(read);
  return isExact ? read === plain(wanted) : read.toLowerCase().includes(plain(wanted).toLowerCase());
}

/** What a description finds on a phone at the moment when it is asked. */
export class PhoneFound implements Found {
  constructor(
    readonly phone: Phone,
    readonly views: () => View[],
    /** Where things are looked for that lie within the found ones. */
    private readonly parts = () => views().flatMap((view) => partsOf(view).slice(1)),
  ) {}

  private with(views: () => View[]) {
    return new PhoneFound(this.phone, views);
  }

  matching(test: (view: View) => boolean) {
    return this.with(() => this.views().filter(test));
  }

  private partsWith(test: (view: View) => boolean) {
    return this.with(() => this.parts().filter(test));
  }

  getByRole(role: Role, { name, exact, checked, selected }: RoleOptions = {}) {
    return this.partsWith((view) => {
      const state = view.props.accessibilityState ?? {};
      if (roleOf(view) !== role || !hasRoom(view) || isHidden(view)) return false;
      if (checked !== undefined && Boolean(state.checked) !== checked) return false;
      if (selected !== undefined && Boolean(state.selected) !== selected) return false;
      return name === undefined || fits(name, nameOf(view), exact);
    });
  }

  getByText(text: Words, { exact }: { exact?: boolean } = {}) {
    return this.partsWith((view) => isParagraph(view) && fits(text, textOf(view), exact));
  }

  getByLabel(text: Words, { exact }: { exact?: boolean } = {}) {
    return this.partsWith(({ props }) =>
      Boolean(props.accessibilityLabel && fits(text, props.accessibilityLabel, exact)),
    );
  }

  getByPlaceholder(text: Words, { exact }: { exact?: boolean } = {}) {
    return this.partsWith((view) => isField(view) && fits(text, view.props.placeholder ?? '', exact));
  }

  or(other: PhoneFound) {
    return this.with(() => {
      const both = new Set([...this.views(), ...other.views()]);
      return this.phone.sight.views().filter((view) => both.has(view));
    });
  }

  and(other: PhoneFound) {
    return this.with(() => {
      const others = new Set(other.views());
      return this.views().filter((view) => others.has(view));
    });
  }

  /** What is found on a phone can be seen; what takes no room can't. */
  filter({ hasText, visible }: { hasText?: Words; visible?: boolean }) {
    return this.matching(
      (view) =>
        (hasText === undefined || fits(hasText, textsOf(view))) && (visible !== true || hasRoom(view)),
    );
  }

  nth(index: number) {
    return this.with(() => this.views().slice(index, index + 1));
  }

  first() {
    return this.nth(0);
  }

  last() {
    return this.with(() => this.views().slice(-1));
  }

  /** The one view that is meant, as soon as it is there. */
  private async one(isFit: (view: View) => boolean = () => true) {
    const end = performance.now() + PATIENCE;
    for (;;) {
      const found = this.views();
      const [view] = found;
      if (view && found.length === 1 && isFit(view)) return view;
      if (performance.now() > end || this.phone.crashes.length > 0) throw new Error(this.describe());
      await pause(20);
    }
  }

  /** What somebody would need to know who looked in vain. */
  describe() {
    const found = this.views();
    const state = found.some(isDisabled) ? ', disabled' : '';
    const crashes = this.phone.crashes.map((crash) => `\nCrashed: ${crash}`).join('');
    return `${found.length} found${state}; in view: ${this.phone.sight.read().join(' | ')}${crashes}`;
  }

  private readonly usable = () => this.one((view) => !isDisabled(view));

  /** What is drawn anew while the finger is on its way is looked for again. */
  private async touch(how?: Parameters<Finger['touch']>[1]) {
    let view = await this.usable();
    while (!(await this.phone.finger.touch(view, how))) view = await this.usable();
    return view;
  }

  async click({ delay }: { delay?: number } = {}) {
    await this.touch({ lasts: delay });
  }

  async dblclick() {
    await this.touch({ times: 2 });
  }

  async fill(text: string) {
    const field = await this.touch();
    await this.phone.keyboard.write(field.family.drawn ?? field, text);
  }

  /** The key at the end of the keyboard. */
  async press() {
    await this.usable();
    await this.phone.keyboard.submit();
  }

  async count() {
    return this.views().length;
  }

  async boundingBox() {
    return this.phone.screen.frameOf(await this.one());
  }

  async textContent() {
    return textsOf(await this.one());
  }

  async allTextContents() {
    return this.views().map(textsOf);
  }
}
