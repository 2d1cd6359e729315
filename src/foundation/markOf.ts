/** Tells texts apart where they themselves must not be kept. */
export const markOf = (text: string) =>
  [...text].reduce((mark, letter) => (Math.imul(mark, 31) + letter.charCodeAt(0)) | 0, 0);
