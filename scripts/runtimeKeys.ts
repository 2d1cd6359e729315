/** Keys that no source writes out: texts that the service sends as data, and phrases put together from parts. */
export const runtimeKeys: readonly string[] = ['Employee', 'Office'];
