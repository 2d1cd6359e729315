/** Draws the dialog in which a browser's camera takes a photo. Phones have a camera program of their own. */
export const FaceCaptureHost = () => null;
