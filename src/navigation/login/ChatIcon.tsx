import { icon } from '../../components/icons/Icon';

/** A call in a speech bubble. */
export const ChatIcon = icon({
  grid: [0, 0, 24, 24],
  size: 20,
  color: '#1FA855',
  shapes: [
    { line: 'M3.5 20.5L4.8 16A8.6 8.6 0 1 1 8 19.2Z', width: 1.8 },
    {
      fill: 'M8.6 7.6H10L10.9 9.8L10 10.7A6.6 6.6 0 0 0 13.3 14L14.2 13.1L16.4 14V15.4A1.3 1.3 0 0 1 15 16.6A8.2 8.2 0 0 1 7.4 9A1.3 1.3 0 0 1 8.6 7.6Z',
    },
  ],
});
