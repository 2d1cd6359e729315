/** What an installation can set; `app.config.js` takes the values from the environment. */
export interface Settings {
  /** Bases of the two servers and of the folder of translation files, none with a slash at its end. */
  apiUrl: string;
  demoUrl: string;
  localesUrl: string;
  /** Accounts of this e-mail domain belong to the demo server. */
  demoEmailDomain: string;
  /** Addresses that open the application begin with this one. */
  linkPrefix: string;
  /** Empty where no push service is configured. */
  pushSenderId: string;
  /** The web map service and the key that it knows this installation by. */
  mapUrl: string;
  mapKey: string;
  /** Receives the analytics events; empty sends none. */
  analyticsUrl: string;
}

const withoutSlash = (address: string) => address.replace(/\/+$/, '');

/**
 * @param given the values of the application's configuration, whatever it holds
 * @param host serves whatever has no address of its own
 */
export function readSettings(given: Record<string, unknown> | undefined, host: string): Settings {
  const text = (name: keyof Settings, otherwise = '') => {
    const value = given?.[name];
    return typeof value === 'string' && value.trim() ? value.trim() : otherwise;
  };
  const base = (name: keyof Settings, otherwise = '') => withoutSlash(text(name, otherwise));

  return {
    apiUrl: base('apiUrl', host),
    demoUrl: base('demoUrl', `${withoutSlash(host)}/demo`),
    localesUrl: base('localesUrl', `${withoutSlash(host)}/locales`),
    demoEmailDomain: text('demoEmailDomain'),
    linkPrefix: text('linkPrefix'),
    pushSenderId: text('pushSenderId'),
    mapUrl: base('mapUrl'),
    mapKey: text('mapKey'),
    analyticsUrl: text('analyticsUrl'),
  };
}

const LOCAL_SERVICE_PORT = 4000;

/** The local service runs on the machine that serves a development build its script (`host:port`, perhaps a path). */
export function localServiceOf(scriptHost = 'localhost') {
  const host = scriptHost.replace(/^\w+:\/\//, '').replace(/(:\d+)?(\/.*)?$/, '');
  return `http://${host}:${LOCAL_SERVICE_PORT}`;
}
