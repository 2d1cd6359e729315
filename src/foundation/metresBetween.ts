interface Point {
  lat: number;
  lng: number;
}

/** The way between two positions over the ground, as the crow flies. */
export function metresBetween(one: Point, other: Point) {
  const radians = Math.PI / 180;
  const half = (angle: number) => Math.sin((angle * radians) / 2) ** 2;
  const share =
    half(other.lat - one.lat) +
    Math.cos(one.lat * radians) * Math.cos(other.lat * radians) * half(other.lng - one.lng);
  return 2 * 6_371_000 * Math.asin(Math.sqrt(share));
}
