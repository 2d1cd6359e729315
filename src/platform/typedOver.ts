/** For a field whose text is marked as soon as it has the focus: what somebody types takes its place. */
export const typedOver = { selectTextOnFocus: true };
