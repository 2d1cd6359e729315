import type { ReactNode } from 'react';
import { Fact } from './Fact';

/** A time of day behind its sign. Where letters are large its half of the day stands below it. */
export const TimeFact = ({ icon, children: time }: { icon: ReactNode; children: string }) => (
  <Fact icon={icon}>{time.replaceAll('\u00a0', ' ')}</Fact>
);
