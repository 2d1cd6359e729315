import type { ChosenFile } from '../device';

/** How large the pictures are that somebody takes or chooses. */
const pictureSize = { width: 800, height: 600 };

/** What an asked program of the phone answers: its file, or nothing when somebody gives up. */
type Answer = ChosenFile | null;

/** The phone's files, its camera, its album and its file program, which a person answers. */
export class PhoneFiles {
  private readonly kept = new Map<string, ChosenFile>();
  private asked: ((answer: Answer) => void)[] = [];

  /** Opens a program in which somebody takes or chooses a file. */
  readonly ask = () =>
    new Promise<Answer>((answer) => {
      this.asked.push(answer);
    });

  /** Answers the program that stands open; false when none does. */
  answer(file: Answer) {
    const next = this.asked.shift();
    next?.(file);
    return next !== undefined;
  }

  keep(file: ChosenFile) {
    const uri = `file:///cache/${this.kept.size}/${file.name}`;
    this.kept.set(uri, file);
    return uri;
  }

  readonly find = (uri: string) => {
    const file = this.kept.get(uri);
    if (!file) throw new Error(`${uri} doesn't exist`);
    return file;
  };

  picture(file: ChosenFile) {
    const { name: fileName, mimeType } = file;
    return { ...pictureSize, uri: this.keep(file), fileName, mimeType, type: 'image' };
  }
}
