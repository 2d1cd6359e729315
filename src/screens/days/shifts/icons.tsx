import { icon } from '@/components/icons/Icon';
import { colors } from '@/components/looks/styles';

/** A punch of a fingerprint device. */
export const Fingerprint = icon({
  grid: [0, 0, 24, 24],
  size: 22,
  color: colors.successText,
  shapes: [
    {
      line: 'M6.2 5.2C7.8 3.8 9.8 3 12 3S16.2 3.8 17.8 5.2M3.8 10.2C5 7.2 8.2 5.6 12 5.6S19 7.2 20.2 10.2M5.4 17.4C6 15.8 6 14.4 6 12.8C6 9.8 8.6 8.2 12 8.2S18 9.8 18 12.8C18 14.6 17.9 16.4 17.4 18.2M8.2 19.6C8.8 17.6 9 15.4 9 13C9 11.4 10.2 10.6 12 10.6S15 11.4 15 13C15 15.8 14.7 18 14 20.4M12 13.2C12 16 11.8 18.4 11 20.8',
      width: 1.4,
    },
  ],
});
