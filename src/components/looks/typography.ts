import { type Face, faceStyle } from './fonts';

/** Room for the signs that Hindi and Bengali write above and below the line, and the height of Poppins' own lines. */
const LINE = 1.5;

/** Face, size and line height of a text, always together: a line keeps its height whichever face draws it. */
export const typeface = (face: Face, size: number, color?: string) => ({
  ...faceStyle(face),
  fontSize: size,
  lineHeight: Math.round(size * LINE),
  ...(color && { color }),
});
