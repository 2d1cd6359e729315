import type { ChosenFile } from '../device';

/** How large the pictures are that somebody takes or chooses. */
const pictureSize = { width: 800, height: 600 };

/** What an asked program of the phone answers: its file, or nothing when somebody gives up. */
type Answer = ChosenFile | null;

/** The phone's files, its camera, its album and its file program, which a person answers. */
export class PhoneFiles {
  private readonly kept = new Map<string, ChosenFile>();
  private asked: ((answer: Answer) => void)[] = [];
  private files = 0;
  /** What the camera program took for an application that had ended meanwhile. */
  private awaited: Answer = null;

  /** Opens a program in which somebody takes or chooses a file. */
  readonly ask = () =>
    new Promise<Answer>((answer) => {
      this.asked.push(answer);
    });

  get isAsked() {
    return this.asked.length > 0;
  }

  /** Answers the program that stands open; false when none does. */
  answer(file: Answer) {
    const next = this.asked.shift();
    next?.(file);
    return next !== undefined;
  }

  /** The application ends behind the program that stands open, whose answer waits for its next start. */
  answerLater(file: Answer) {
    if (!this.isAsked) throw new Error('No program is open');
    this.asked.length = 0;
    this.awaited = file;
  }

  /** What was answered meanwhile is given out once. */
  readonly takeAwaited = () => {
    const { awaited } = this;
    this.awaited = null;
    return awaited;
  };

  /** Each module of Expo has a folder of its own. */
  keep(file: ChosenFile, folder: string) {
    this.files += 1;
    const uri = `file:///cache/${folder}/${this.files}/${file.name}`;
    this.kept.set(uri, file);
    return uri;
  }

  readonly find = (uri: string) => {
    const file = this.kept.get(uri);
    if (!file) throw new Error(`${uri} doesn't exist`);
    return file;
  };

  readonly has = (uri: string) => this.kept.has(uri);

  write(uri: string, text: string) {
    this.kept.set(uri, { name: uri, mimeType: 'text/plain', buffer: Buffer.from(text) });
  }

  /** A folder goes with all that is in it. */
  remove(uri: string) {
    for (const name of this.kept.keys())
      if (name === uri || name.startsWith(`${uri}/`)) this.kept.delete(name);
  }

  /** The names of all pictures and videos that the application has left. */
  get left() {
    return [...this.kept.values()].flatMap(({ name, mimeType }) => (mimeType === 'text/plain' ? [] : [name]));
  }

  /** They go with the application. */
  clear() {
    this.kept.clear();
  }

  picture(file: ChosenFile) {
    const { name: fileName, mimeType } = file;
    return { ...pictureSize, uri: this.keep(file, 'ImagePicker'), fileName, mimeType, type: 'image' };
  }
}
