import { WebView } from 'react-native-webview';
import { openLink } from '@/platform/links';
import { settings } from '@/platform/settings';
import { tellFailure } from '../answers/tellFailure';
import { mapAddress, type Point } from './mapPage';

const mapPage = (point: Point) => `<!doctype html>
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1">
<style>html, body, iframe { width: 100%; height: 100%; margin: 0; border: 0 }</style>
<iframe src="${mapAddress(point).replaceAll('&', '&amp;')}" loading="eager" referrerpolicy="no-referrer-when-downgrade"></iframe>`;

/** The web map service's page, in a frame of its own without cookies. Its links to a larger map open outside. */
export function WebMap(point: Point) {
  return (
    <WebView
      // The map's key may be limited to the company's host.
      source={{ html: mapPage(point), baseUrl: settings.apiUrl }}
      originWhitelist={['*']}
      incognito
      onOpenWindow={({ nativeEvent }) => openLink(nativeEvent.targetUrl).catch(tellFailure)}
    />
  );
}
