import { getInitials } from '@/foundation/text';

/** One letter for each of the two names, one for somebody with a single name. */
export function lettersOf(name: string | null | undefined) {
  const [first = '', last] = getInitials(name).split(' ');
  if (last === undefined) return first;
  return [...new Set([first, last])].map((word) => [...word][0]).join('');
}
