import type { Phone } from './phone';

/** What the system shows around the application, and what it asks in its name. */
export class Surroundings {
  /** The phone is locked, or shows another application. */
  isAway = false;
  /** The picture that stands there while the application starts. */
  isLaunchPictureShown = false;
  /** How clock and battery are drawn above the application, whose ground is light. */
  clock = '';
  /** The switch "Precise Location" of iPhones, or "Use precise location". */
  isPlacePrecise = true;
  readonly questions: string[] = [];

  constructor(private readonly phone: Phone) {}

  /** The application starts. */
  begin() {
    this.isAway = false;
    this.isLaunchPictureShown = true;
    this.clock = this.phone.isAndroid ? 'light-content' : 'dark-content';
  }

  private tell(state: 'active' | 'inactive' | 'background') {
    this.phone.emit('appStateDidChange', { app_state: state });
  }

  /** The application is left already, and hears only on an iPhone that something is about to happen. */
  beginToLeave() {
    if (!this.phone.isAndroid) this.tell('inactive');
    this.isAway = true;
  }

  leave() {
    this.beginToLeave();
    this.tell('background');
  }

  comeBack() {
    this.isAway = false;
    this.tell('active');
  }

  /** Something of the system's own stands before the application for a moment. An iPhone still shows it. */
  readonly interrupt = () => {
    this.tell(this.phone.isAndroid ? 'background' : 'inactive');
    this.tell('active');
  };

  /** Presses a link in a page of another service that asks for a window of its own. */
  pressLinkInPage(address: string) {
    const { sight, screen, isAndroid } = this.phone;
    const page = sight.views().find(({ name }) => name === 'RNCWebView');
    if (!page) throw new Error('No page is in view');
    if (page.props.hasOnOpenWindowEvent) screen.send(page, 'topOpenWindow', { targetUrl: address });
    // Unless the application says otherwise, iPhones open it in the frame of the page.
    else if (isAndroid) this.phone.open(address);
  }

  /** Whoever is asked sees what lies below the question. */
  ask(question: string) {
    this.questions.push(this.isLaunchPictureShown ? `${question}, over the launch picture` : question);
  }
}
