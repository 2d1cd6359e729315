import { planPicture, type Size, savedAs } from '../picture';
import type { ImageOptions } from '../types';

export type Scaling = Pick<ImageOptions, 'maxWidth' | 'maxHeight' | 'quality' | 'crop'>;

/** Draws a picture into a file of the wanted size and compression. */
export async function drawPicture(
  source: CanvasImageSource,
  pictureSize: Size,
  { name, type }: { name: string; type: string },
  options: Scaling,
): Promise<File> {
  const { part, size } = planPicture(pictureSize, options);
  const canvas = document.createElement('canvas');
  canvas.width = size.width;
  canvas.height = size.height;

  const context = canvas.getContext('2d');
  if (!context) throw new Error('The browser has no room for the picture');
  context.imageSmoothingQuality = 'high';
  if (type === 'image/jpeg') {
    // Photos have no transparency: what shines through would turn black.
    context.fillStyle = '#fff';
    context.fillRect(0, 0, canvas.width, canvas.height);
  }
  context.drawImage(source, part.x, part.y, part.width, part.height, 0, 0, canvas.width, canvas.height);

  const blob = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, type, options.quality));
  if (!blob) throw new Error('The picture is empty');
  return new File([blob], name, { type: blob.type });
}

/** The picture of a file, scaled and compressed; fails when the browser can't read it. */
export async function scalePicture(file: File, options: Scaling): Promise<File> {
  const image = new Image();
  image.src = URL.createObjectURL(file);
  try {
    await image.decode();
    const size = { width: image.naturalWidth, height: image.naturalHeight };
    return await drawPicture(image, size, savedAs(file.name, file.type), options);
  } finally {
    URL.revokeObjectURL(image.src);
  }
}
