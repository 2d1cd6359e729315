/*
 * Two icons drawn from vector paths, a filled flag and a paperclip in outline, each with a default
 * size and color that the caller can replace.
 */
import { icon } from '@/components/icons/Icon';
import { colors } from '@/components/looks/styles';

export const Flag = icon({
  grid: [0, 0, 14, 14],
  size: 14,
  color: colors.text,
  shapes: [{ fill: 'M3 1H4.4V1.9H11.8L10 4.7L11.8 7.5H4.4V13H3Z' }],
});

export const Paperclip = icon({
  grid: [0, 0, 18, 18],
  size: 18,
  color: colors.text,
  shapes: [
    {
      line: 'M14.8 8.2L9 14A3.6 3.6 0 0 1 3.9 8.9L10 2.8A2.4 2.4 0 0 1 13.4 6.2L7.4 12.2A1.2 1.2 0 0 1 5.7 10.5L11.2 5',
      width: 1.4,
    },
  ],
});
