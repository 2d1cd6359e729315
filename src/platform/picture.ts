export interface Size {
  width: number;
  height: number;
}

interface PicturePart extends Size {
  x: number;
  y: number;
}

const whole = (length: number) => Math.max(1, Math.round(length));

/** So many times as long as wide, a picture is a long screenshot: nobody could read it at the height of a photo. */
const LONG = 2.5;
/** An iPhone draws nothing of a picture with 16.8 million points. */
const MOST_POINTS = 16_000_000;

/** The size of a picture that is scaled down into a box in its own proportions; a smaller one keeps its size, a long one its width. */
function fitInto(picture: Size, box: Size): Size {
  const length = picture.height / picture.width;
  const height = length > LONG ? Math.sqrt(MOST_POINTS * length) : box.height;
  const scale = Math.min(1, box.width / picture.width, height / picture.height);
  return { width: whole(picture.width * scale), height: whole(picture.height * scale) };
}

/** The largest part in the middle of a picture that has the proportions of the box. */
function middlePart(picture: Size, box: Size): PicturePart {
  const scale = Math.min(picture.width / box.width, picture.height / box.height);
  const width = whole(box.width * scale);
  const height = whole(box.height * scale);
  return {
    x: Math.floor((picture.width - width) / 2),
    y: Math.floor((picture.height - height) / 2),
    width,
    height,
  };
}

/** What is kept of a picture, and how large it becomes. */
export function planPicture(picture: Size, options: { maxWidth: number; maxHeight: number; crop?: boolean }) {
  const box = { width: options.maxWidth, height: options.maxHeight };
  const part = options.crop ? middlePart(picture, box) : { x: 0, y: 0, ...picture };
  return { part, size: fitInto(part, box) };
}

/** From so many bytes on a slow line is busy with a photo for long. */
const LARGE = 500_000;

/** Whether a file is a photo that is worth making smaller. A PNG has sharp lines to lose. */
export const isLargePhoto = (type: string, bytes: number) =>
  /^image\/(jpe?g|webp|hei[cf])$/i.test(type) && bytes > LARGE;

/**
 * How a picked picture is saved. PNG files stay what they are, for their sharp lines; everything else becomes a photo
 * that compresses well.
 */
export function savedAs(name: string, type?: string) {
  if (type === 'image/png') return { name, type };
  return { name: /\.jpe?g$/i.test(name) ? name : `${name.replace(/\.\w+$/, '')}.jpg`, type: 'image/jpeg' };
}
