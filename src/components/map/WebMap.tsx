import { WebView } from 'react-native-webview';
import { mapAddress, type Point } from './mapPage';

const mapPage = (point: Point) => `<!doctype html>
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1">
<style>html, body, iframe { width: 100%; height: 100%; margin: 0; border: 0 }</style>
<iframe src="${mapAddress(point).replaceAll('&', '&amp;')}" loading="eager" referrerpolicy="no-referrer-when-downgrade"></iframe>`;

/** The web map service's page, in a frame of its own without cookies. */
export function WebMap(point: Point) {
  return <WebView source={{ html: mapPage(point) }} originWhitelist={['*']} incognito />;
}
