/** What an iPhone takes for an entry that doesn't say when it can be read: only while the phone is unlocked. */
const WHEN_UNLOCKED = 5;

/** The device's encrypted storage, by the names of its entries. */
export class Keychain extends Map<string, string> {
  private readonly accessible = new Map<string, number>();
  /** An iPhone is: whatever needs it unlocked can neither be read nor written. */
  isLocked = false;
  /** How many of the next reads fail, as they do on some phones. */
  failures = 0;

  private isClosed = (name: string) => (this.accessible.get(name) ?? WHEN_UNLOCKED) === WHEN_UNLOCKED;

  get needsUnlocking() {
    return [...this.keys()].some(this.isClosed);
  }

  private check(name: string) {
    if (this.isLocked && this.has(name) && this.isClosed(name))
      throw new Error('User interaction is not allowed.');
  }

  read(name: string) {
    if (this.failures > 0) {
      this.failures -= 1;
      throw new Error('An error occurred when accessing the keystore');
    }
    this.check(name);
    return this.get(name) ?? null;
  }

  /** An entry that is there stays as accessible as it was, unless something else is asked for. */
  write(name: string, value: string, accessible = this.accessible.get(name) ?? WHEN_UNLOCKED) {
    this.check(name);
    this.accessible.set(name, accessible);
    this.set(name, value);
  }

  override delete(name: string) {
    this.accessible.delete(name);
    return super.delete(name);
  }
}
