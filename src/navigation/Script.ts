/** A module that is loaded when something of it is first wanted, and then kept. */
export class Script<Module> {
  loaded: Module | undefined;

  constructor(private readonly fetch: () => Promise<Module>) {}

  async load() {
    this.loaded ??= await this.fetch();
    return this.loaded;
  }
}
