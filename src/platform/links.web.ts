import { leaveSilently } from './unload.web';

/** Opens an address in the program that fits it; fails when that can't be done. */
export async function openLink(url: string): Promise<void> {
  const { protocol, href } = new URL(url, location.href);
  // Such an address would run as a part of this page.
  if (protocol === 'javascript:') throw new Error('This link can not be opened');
  if (protocol !== 'http:' && protocol !== 'https:') return leaveSilently(() => location.assign(href));
  const page = window.open(href, '_blank');
  if (!page) throw new Error('The browser did not let the link open');
  // The other page must not steer this one.
  page.opener = null;
}

/** Whether some program can open the address, as far as the device tells: a browser doesn't, so it answers yes. */
export async function canOpenLink(_url: string): Promise<boolean> {
  return true;
}

/** Opens this application's page in the device's settings; fails where there is none. */
export async function openApplicationSettings(): Promise<void> {
  throw new Error('A browser has no settings page to open');
}

/** What can't be decoded is no page of this application. */
function pageIn(query: string) {
  try {
    return decodeURIComponent(query);
  } catch {
    return '';
  }
}

let openedWith = pageIn(location.search.slice(1));

/** What the address held when the page was loaded; only the first who asks is told. */
export function takeOpenedPage() {
  const page = openedWith;
  openedWith = '';
  return page;
}

/** The path of the page that holds the application. Two slashes before it would make an address of another site. */
export const pagePath = () => location.pathname.replace(/^\/+/, '/');
