/** Screen readers of Android and of browsers press a control as keys do. */
export const pressByEar = (_press: () => unknown) => ({});
