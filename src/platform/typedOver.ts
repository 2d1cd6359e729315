/** For a field whose text is marked as soon as it has the focus: what somebody types takes its place. */
export const typedOver = { selectTextOnFocus: true };

/** For one that somebody comes into while typing: what stands there already stays. */
export const typedOn = { selectTextOnFocus: false };
