import { setTimeout } from 'node:timers/promises';
import { type CDPSession, errors, type Locator, type Page } from '@playwright/test';
import type { Position } from '../../service/company';
import type { ChosenFile, Device, Permission, Side, Words } from '../device';
import { expect } from '../expect';

const permissions = { position: 'geolocation', camera: 'camera' };

function answerCameraWith(isAllowed: boolean) {
  const { mediaDevices } = navigator;
  // Without one of its own, the browser's method counts again.
  if (isAllowed) Reflect.deleteProperty(mediaDevices, 'getUserMedia');
  else mediaDevices.getUserMedia = () => Promise.reject(new DOMException('', 'NotAllowedError'));
}

async function putBeforeCamera(video: Element, picture: string) {
  if (!(video instanceof HTMLVideoElement)) return;
  const image = new Image();
  image.src = picture;
  await image.decode();
  const canvas = document.createElement('canvas');
  canvas.width = image.width;
  canvas.height = image.height;
  const drawing = canvas.getContext('2d');
  const seen = new Promise((resolve) => video.addEventListener('loadeddata', resolve, { once: true }));
  video.srcObject = canvas.captureStream();
  drawing?.drawImage(image, 0, 0);
  await seen;
}

/** A browser of the size of a phone. */
export class BrowserDevice implements Device {
  readonly id = 'a browser on a desk';
  readonly screen: Page;
  readonly fields: Locator;
  readonly pictures: Locator;
  starts = 0;
  private meter?: CDPSession;
  private readonly allowed = new Set(Object.values(permissions));

  constructor(
    readonly page: Page,
    private readonly address: string,
  ) {
    this.screen = page;
    page.on('domcontentloaded', () => {
      this.starts += 1;
    });
    this.fields = page.locator('input, textarea');
    this.pictures = page.locator('img').filter({ visible: true });
  }

  async readsNotice(text: Words) {
    await expect(this.page.getByRole('status').filter({ hasText: text }).first()).toBeVisible();
  }

  get isOpen() {
    return this.page.url() !== 'about:blank';
  }

  async work() {
    // It counts from its beginning on.
    this.meter ??= await this.page.context().newCDPSession(this.page);
    await this.meter.send('Performance.enable', { timeDomain: 'threadTicks' });
    const { metrics } = await this.meter.send('Performance.getMetrics');
    return 1000 * (metrics.find(({ name }) => name === 'TaskDuration')?.value ?? Number.NaN);
  }

  async open(path = '/') {
    await this.leaves(() => this.page.goto(this.address + path));
  }

  async restart() {
    await this.leaves(() => this.page.reload({ timeout: 10_000 }));
  }

  /** Nothing goes on asking the next one's service. */
  async close() {
    await this.leaves(() => this.page.goto('about:blank'));
  }

  private async leaves(go: () => Promise<unknown>) {
    // The browser would ask back where something was entered, and might stay.
    await this.page.evaluate(() => {
      addEventListener('beforeunload', (leaving) => leaving.stopImmediatePropagation(), { capture: true });
    });
    // A form whose answer comes in that moment goes back, which keeps the browser on the page.
    await expect(go).toPass({ timeout: 25_000 });
  }

  async goBack() {
    // Where it is held the page returns at once: some browsers never tell that it has gone.
    await this.page.goBack({ timeout: 2000 }).catch((error) => {
      if (!(error instanceof errors.TimeoutError)) throw error;
    });
  }

  async pullDown() {
    const finger = await this.page.context().newCDPSession(this.page);
    const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', y?: number) =>
      finger.send('Input.dispatchTouchEvent', { type, touchPoints: y ? [{ x: 195, y }] : [] });
    await touch('touchStart', 300);
    for (const y of [340, 400, 460, 520]) await touch('touchMove', y);
    await touch('touchEnd');
  }

  async scrollToEnd() {
    const { width, height } = this.page.viewportSize() ?? { width: 390, height: 844 };
    await this.page.mouse.move(width / 2, height * 0.6);
    await this.page.mouse.wheel(0, 100_000);
  }

  async moveTo({ lat, lng }: Position) {
    await this.page.context().setGeolocation({ latitude: lat, longitude: lng, accuracy: 10 });
  }

  async setConnected(isConnected: boolean) {
    await this.page.context().setOffline(!isConnected);
  }

  async setAllowed(what: Permission, isAllowed: boolean) {
    // What answers the browser's question about the camera always says yes.
    if (what === 'camera') await this.page.evaluate(answerCameraWith, isAllowed);
    if (isAllowed) this.allowed.add(permissions[what]);
    else this.allowed.delete(permissions[what]);
    await this.page.context().clearPermissions();
    await this.page.context().grantPermissions([...this.allowed]);
  }

  async passTime(time: string) {
    await this.page.clock.fastForward(time);
  }

  async rest(until: Date) {
    await this.page.clock.setSystemTime(until);
    await this.page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  }

  async tap(x: number, y: number) {
    await this.page.touchscreen.tap(x, y);
  }

  async atOnce(work: () => Promise<void>) {
    await this.page.clock.pauseAt(await this.page.evaluate(() => Date.now() + 1000));
    await work();
    await this.page.clock.resume();
  }

  async tapTwice(x: number, y: number, pause: number) {
    await this.atOnce(async () => {
      await this.tap(x, y);
      // Answers come by the time of the machine.
      await setTimeout(pause);
      await this.page.clock.runFor(pause);
      await this.tap(x, y);
    });
  }

  private async openFiles(press: () => Promise<void>) {
    const choice = this.page.waitForEvent('filechooser');
    await press();
    return choice;
  }

  async chooseFile(file: ChosenFile | null, press: () => Promise<void>) {
    const choice = await this.openFiles(press);
    await choice.setFiles(file ?? []);
  }

  async endBehindFiles(press: () => Promise<void>) {
    await this.openFiles(press);
    await this.restart();
  }

  private get camera() {
    return this.page.getByRole('dialog', { name: 'capture' });
  }

  async seeCamera() {
    await expect(this.camera).toBeVisible();
  }

  async answerCamera(takesPhoto: boolean, face?: ChosenFile) {
    const { camera } = this;
    if (face) {
      // Until then the browser's own picture may still take the place of this one.
      await expect(camera.getByRole('button', { name: 'capture' })).toBeEnabled();
      const address = `data:${face.mimeType};base64,${face.buffer.toString('base64')}`;
      await camera.locator('video').evaluate(putBeforeCamera, address);
    }
    await camera.getByRole('button', { name: takesPhoto ? 'capture' : 'Cancel' }).click();
    await expect(camera).toHaveCount(0);
  }

  async addressOpenedBy(press: () => Promise<void>) {
    // What a browser saves instead of showing it leaves the new page without an address.
    const asked = this.page.context().waitForEvent('request', (request) => request.isNavigationRequest());
    await press();
    const address = (await asked).url();
    // Firefox lets no page that lies behind another one ask for a file.
    await this.page.bringToFront();
    return address;
  }

  async stored() {
    return String(await this.page.evaluate(() => JSON.stringify([localStorage, sessionStorage])));
  }

  async store(entries: Record<string, string>, side: Side) {
    const own = { device_id: this.id, layout_right_to_left: String(side === 'right') };
    await this.page.addInitScript(
      (all) => {
        if (localStorage.length > 0) return;
        for (const [name, value] of Object.entries(all)) localStorage.setItem(name, value);
      },
      { ...entries, ...own },
    );
  }

  async readsFrom(): Promise<Side> {
    return (await this.page.locator('html').getAttribute('dir')) === 'rtl' ? 'right' : 'left';
  }
}
