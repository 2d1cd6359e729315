import { nowhere, type View } from './views';

export interface SystemAlert {
  title: string;
  text: string;
  buttons: { text: string; press: () => void }[];
  /** The system took it away before somebody answered it. */
  onLost?: () => void;
}

const lineOf = ({ title, text }: SystemAlert) => `${title}: ${text}`;

const part = (name: string, props: View['props'], children: View[] = []): View => ({
  tag: 0,
  name,
  props,
  children,
  family: { tag: 0 },
  frame: { ...nowhere, width: 1, height: 1 },
});

/** A line that the system writes. */
export const textPart = (text: string) => part('RCTText', {}, [part('RCTRawText', { text })]);

/** Alerts of the system. They look like views, so that they are found like all others. */
export class SystemAlerts {
  readonly shown: { alert: SystemAlert; view: View }[] = [];
  /** Those that nobody could read. */
  readonly lost: string[] = [];
  /** How often one that stood in view came once more. */
  repeated = 0;

  /** Android shows one: the newest takes the place of the one before. iPhones pile them. */
  constructor(private readonly isAndroid: boolean) {}

  show(alert: SystemAlert) {
    const line = lineOf(alert);
    if (this.shown.some((shown) => lineOf(shown.alert) === line)) this.repeated += 1;
    if (this.isAndroid) this.loseOld();
    // What is shown once more can be read after all.
    const again = this.lost.indexOf(line);
    if (again >= 0) this.lost.splice(again, 1);
    const buttons = alert.buttons.map(({ text, press }) => ({
      ...part('Button', { role: 'button' }, [textPart(text)]),
      onPress: () => {
        this.shown.splice(
          this.shown.findIndex((shown) => shown.alert === alert),
          1,
        );
        press();
      },
    }));
    const props = { role: 'alertdialog', accessibilityLabel: alert.title };
    const view = part('Alert', props, [textPart(alert.title), textPart(alert.text), ...buttons]);
    this.shown.push({ alert, view });
  }

  private loseOld() {
    for (const { alert } of this.shown.splice(0)) {
      this.lost.push(lineOf(alert));
      alert.onLost?.();
    }
  }

  get top() {
    return this.shown.at(-1)?.view;
  }
}
