import { settings } from '@/platform/settings';

export interface Point {
  lat: number;
  lng: number;
}

/** Reads what the service or a form holds as a coordinate; the number 0 stands for none. */
export function toCoordinate(value: number | string | null | undefined) {
  const coordinate = value ? Number(value) : Number.NaN;
  return Number.isFinite(coordinate) ? coordinate : undefined;
}

/** The address that shows the point on the web map service. */
export function mapAddress({ lat, lng }: Point) {
  return `${settings.mapUrl}/maps/embed/v1/place?key=${encodeURIComponent(settings.mapKey)}&q=${lat},${lng}`;
}
