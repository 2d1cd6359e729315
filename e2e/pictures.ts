import type { Page } from '@playwright/test';
import type { ChosenFile } from './device';

/** A picture as a good camera takes it, or of another size. */
export async function largePicture(page: Page, size = { width: 3000, height: 2000 }): Promise<ChosenFile> {
  const address = await page.evaluate(({ width, height }) => {
    const canvas = Object.assign(document.createElement('canvas'), { width, height });
    canvas.getContext('2d')?.fillRect(0, 0, width / 2, height);
    return canvas.toDataURL('image/png');
  }, size);
  const buffer = Buffer.from(address.replace(/^.*,/, ''), 'base64');
  return { name: 'view.png', mimeType: 'image/png', buffer };
}

/** A photo of some megabytes, as most telephones take it. */
export async function largePhoto(page: Page): Promise<ChosenFile> {
  const address = await page.evaluate(() => {
    const draw = (width: number, height: number, paint: (on: CanvasRenderingContext2D) => void) => {
      const canvas = Object.assign(document.createElement('canvas'), { width, height });
      const drawing = canvas.getContext('2d');
      if (drawing) paint(drawing);
      return canvas;
    };
    // No two points are alike, as in a picture of grass.
    const grass = draw(128, 128, (drawing) => {
      const points = drawing.createImageData(128, 128);
      crypto.getRandomValues(points.data);
      drawing.putImageData(points, 0, 0);
    });
    const canvas = draw(3000, 2000, (drawing) => {
      drawing.fillStyle = drawing.createPattern(grass, 'repeat') ?? '';
      drawing.fillRect(0, 0, 3000, 2000);
    });
    return canvas.toDataURL('image/jpeg', 0.95);
  });
  const buffer = Buffer.from(address.replace(/^.*,/, ''), 'base64');
  return { name: 'receipt.jpg', mimeType: 'image/jpeg', buffer };
}

/** Picked pictures are not ready from now on until the result is called, as large ones on a slow phone. */
export async function holdPictures(page: Page) {
  await page.evaluate(() => {
    const { toBlob } = HTMLCanvasElement.prototype;
    HTMLCanvasElement.prototype.toBlob = function (...wanted) {
      addEventListener('pictures', () => toBlob.apply(this, wanted), { once: true });
    };
  });
  return () => page.evaluate(() => dispatchEvent(new Event('pictures')));
}

/** Where a PNG file tells its width and height. */
export const pngSize = (content: Buffer) => [16, 20].map((place) => content.readUInt32BE(place));
