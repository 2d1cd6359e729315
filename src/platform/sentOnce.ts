/** Marks a request that must not leave the device twice. Browsers and iPhones keep to that as far as they can, and know no mark. */
export const sentOnce: Record<string, string> = {};
