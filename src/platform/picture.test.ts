import { describe, expect, it } from 'vitest';
import { isLargePhoto, planPicture, savedAs } from './picture';

const attachment = { maxWidth: 700, maxHeight: 700 };
const profile = { maxWidth: 300, maxHeight: 320, crop: true };

describe('pictures', () => {
  it.each([
    ['a wide photo is scaled by its width', 3000, 2000, attachment, [0, 0, 3000, 2000], [700, 467]],
    ['a high photo is scaled by its height', 1500, 3000, attachment, [0, 0, 1500, 3000], [350, 700]],
    ['a screen is scaled by its height', 1080, 2400, attachment, [0, 0, 1080, 2400], [315, 700]],
    ['a long screenshot is scaled by its width', 1080, 8000, attachment, [0, 0, 1080, 8000], [700, 5185]],
    ['one that is narrower keeps its width', 640, 9000, attachment, [0, 0, 640, 9000], [640, 9000]],
    ['a very long one keeps 16 million points', 640, 36000, attachment, [0, 0, 640, 36000], [533, 30000]],
    ['a small picture stays as it is', 64, 32, attachment, [0, 0, 64, 32], [64, 32]],
    ['a thin line keeps a row of points', 5000, 2, attachment, [0, 0, 5000, 2], [700, 1]],
    ['a cut takes the middle of a wide photo', 3000, 1600, profile, [750, 0, 1500, 1600], [300, 320]],
    ['a cut takes the middle of a high photo', 600, 2000, profile, [0, 680, 600, 640], [300, 320]],
  ])('%s', (_, width, height, options, part, size) => {
    const plan = planPicture({ width, height }, options);
    expect([plan.part.x, plan.part.y, plan.part.width, plan.part.height]).toEqual(part);
    expect([plan.size.width, plan.size.height]).toEqual(size);
  });

  it.each([
    ['image/jpeg', 4_000_000, true],
    ['image/HEIC', 2_000_000, true],
    ['image/webp', 600_000, true],
    ['image/jpeg', 400_000, false],
    ['image/png', 4_000_000, false],
    ['application/pdf', 4_000_000, false],
    ['', 4_000_000, false],
  ])('whether "%s" of %i bytes is a photo to be made smaller: %s', (type, bytes, isLarge) => {
    expect(isLargePhoto(type, bytes)).toBe(isLarge);
  });

  it.each([
    ['plan.png', 'image/png', 'plan.png', 'image/png'],
    ['me.JPEG', 'image/jpeg', 'me.JPEG', 'image/jpeg'],
    ['IMG_1.HEIC', 'image/heic', 'IMG_1.jpg', 'image/jpeg'],
    ['photo', undefined, 'photo.jpg', 'image/jpeg'],
  ])('%s is saved under a name that fits its type', (name, type, savedName, savedType) => {
    expect(savedAs(name, type)).toEqual({ name: savedName, type: savedType });
  });
});
