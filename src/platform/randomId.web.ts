/** 32 random hexadecimal digits. `crypto.randomUUID` is missing on pages that are served without encryption. */
export function randomId() {
  const bytes = crypto.getRandomValues(new Uint8Array(16));
  return Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('');
}
