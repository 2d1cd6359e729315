import { icon } from './Icon';
import { disc } from './shapes';

/** The flags beside the names of the languages. */

const box = [30, 25] as const;
const band = (y: number, height: number, width: number, x = 0) => `M${x} ${y}h${width}v${height}h${-width}z`;

/** A five-pointed star; `turn` in degrees, 0 points up. */
function star(x: number, y: number, radius: number, turn = 0) {
  const points = Array.from({ length: 10 }, (_, index) => {
    const angle = ((index * 36 + turn - 90) * Math.PI) / 180;
    const reach = index % 2 ? radius * 0.382 : radius;
    return `${(x + reach * Math.cos(angle)).toFixed(2)} ${(y + reach * Math.sin(angle)).toFixed(2)}`;
  });
  return `M${points.join('L')}Z`;
}

const stripe = 480 / 13;

export const USFlag = icon({
  grid: [0, 0, 640, 480],
  box,
  shapes: [
    { fill: band(0, 480, 640), color: '#bd3d44' },
    { fill: [1, 3, 5, 7, 9, 11].map((row) => band(row * stripe, stripe, 640)).join(''), color: '#fff' },
    { fill: band(0, 7 * stripe, 288), color: '#192f5d' },
    { fill: [42, 110, 178, 246].map((x) => star(x, 48, 27)).join(''), color: '#fff' },
  ],
});

export const EgyptFlag = icon({
  grid: [0, 0, 640, 480],
  box,
  shapes: [
    { fill: band(0, 160, 640), color: '#ce1126' },
    { fill: band(160, 160, 640), color: '#fff' },
    { fill: band(320, 160, 640), color: 'black' },
    {
      fill: 'M320 178C333 178 336 190 332 200L368 190V262L340 274L352 300H288L300 274L272 262V190L308 200C304 190 307 178 320 178Z',
      color: '#fff',
    },
    {
      line: 'M320 178C333 178 336 190 332 200L368 190V262L340 274L352 300H288L300 274L272 262V190L308 200C304 190 307 178 320 178Z',
      width: 7,
      color: '#c09300',
    },
    { line: 'M286 208V252M300 214V258M340 214V258M354 208V252M320 212V284', width: 6, color: '#c09300' },
  ],
});

export const PakistanFlag = icon({
  grid: [-75, -40, 120, 80],
  box,
  shapes: [
    { fill: band(-40, 80, 30, -75), color: '#fff' },
    { fill: band(-40, 80, 90, -45), color: '#01411C' },
    { fill: disc(0, 0, 24), color: '#fff' },
    { fill: disc(6.1, -5.4, 22), color: '#01411C' },
    { fill: star(14, -12.4, 8, 48), color: '#fff' },
  ],
});

export const BangladeshFlag = icon({
  grid: [0, 0, 1000, 600],
  box,
  shapes: [
    { fill: band(0, 600, 1000), color: '#006a4e' },
    { fill: disc(450, 300, 200), color: '#f42a41' },
  ],
});

const aroundWheel = (index: number, radius: number) => {
  const angle = (index * 15 * Math.PI) / 180;
  return [radius * Math.cos(angle), radius * Math.sin(angle)] as const;
};
const turns = Array.from({ length: 24 }, (_, index) => index);
const spokes = turns.map(
  (index) =>
    `M0 0L${aroundWheel(index, 8)
      .map((at) => at.toFixed(2))
      .join(' ')}`,
);
const dots = turns.map((index) => {
  const [x, y] = aroundWheel(index + 0.5, 7.7);
  return disc(Number(x.toFixed(2)), Number(y.toFixed(2)), 0.4);
});

export const IndianFlag = icon({
  grid: [-45, -30, 90, 60],
  box,
  shapes: [
    { fill: band(-30, 20, 90, -45), color: '#FF6820' },
    { fill: band(-10, 20, 90, -45), color: '#FFF' },
    { fill: band(10, 20, 90, -45), color: '#046A38' },
    { line: disc(0, 0, 8.6), width: 1.1, color: '#07038D' },
    { line: spokes.join(''), width: 0.35, color: '#07038D' },
    { fill: dots.join(''), color: '#07038D' },
    { fill: disc(0, 0, 1.7), color: '#07038D' },
  ],
});
