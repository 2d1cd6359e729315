const { join } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The built files hold the settings: those that were built with others must not be taken again. Expo has read them once before it
// knew those of the .env files.
delete require.cache[require.resolve('./app.config.js')];
const application = require('./app.config.js');
config.cacheVersion = JSON.stringify(application);

// Fonts as browsers take them.
config.resolver.assetExts.push('woff2');

// Packages come as the modules for bundlers, in one form each: else some are there twice, and others in older script.
config.resolver.unstable_conditionsByPlatform.web = ['browser', 'module', 'es2015'];

// What the application uses of a package, at a fraction of its size: all of it would load before the login form.
const twins = {
  graphql: join(__dirname, 'src/api/graphqlLanguage.ts'),
  rxjs: join(__dirname, 'src/api/observables.ts'),
  'react-i18next': join(__dirname, 'node_modules/react-i18next/dist/es/useTranslation.js'),
  // Its parser alone: the rest builds whole documents.
  htmlparser2: join(__dirname, 'node_modules/htmlparser2/dist/Parser.js'),
  // Also knows when dates are to be drawn anew.
  'react/compiler-runtime': join(__dirname, 'src/foundation/drawnDates.ts'),
};

/** Animations know every list, which no form needs; animated lists don't work without them. */
const isAnimatedList = (origin, name) =>
  origin.includes('/react-native-web/') && /\/Animated(Flat|Section)List$/.test(name);

/**
 * Draws headers, badges and tabs of the navigation library, in colours that this application sets itself. When the library is
 * upgraded, look at what imports `color` in it, and whether a browser draws that by now.
 */
const isColorOfNavigation = (origin, name) => name === 'color' && origin.includes('/@react-navigation/');

/** Of each control that is drawn in a browser. */
const domProps = join(__dirname, 'src/platform/browser/domProps.ts');

const isDomProps = (origin, name) =>
  origin.includes('/react-native-web/') && name.endsWith('/createDOMProps');

/**
 * Adds to React Native what texts need on iPhones, for our own files. It has a folder to itself, since Metro resolves a name once for
 * each folder.
 */
const ofIPhones = join(__dirname, 'src/platform/iphone/');

const isForIPhones = (origin, name, platform) =>
  platform === 'ios' &&
  name === 'react-native' &&
  origin.startsWith(join(__dirname, 'src/')) &&
  !origin.startsWith(ofIPhones);

config.resolver.resolveRequest = (context, name, platform) => {
  if (isAnimatedList(context.originModulePath, name)) return { type: 'empty' };
  if (platform === 'web' && isColorOfNavigation(context.originModulePath, name)) return { type: 'empty' };
  if (isDomProps(context.originModulePath, name)) return context.resolveRequest(context, domProps, platform);
  if (isForIPhones(context.originModulePath, name, platform))
    return context.resolveRequest(context, join(ofIPhones, 'reactNative.tsx'), platform);
  const twin = twins[name];
  // A twin may build on the package itself.
  return context.resolveRequest(context, twin && twin !== context.originModulePath ? twin : name, platform);
};

/** These commands build what is installed on phones, Gradle and Xcode call the first. An export only makes scripts. */
const isInstalled = /^(export:embed|run:android|run:ios)$/.test(process.argv[2]);

/** What an installed release could never reach: it would look for the server on the phone itself, or be held back by Android. */
function checkRelease(platform) {
  const { apiUrl } = application.expo.extra;
  if (!/^https?:/.test(apiUrl)) {
    throw new Error(
      'EXPO_PUBLIC_API_URL is missing: a release for phones needs the whole address of the server, in .env or the environment.',
    );
  }
  if (platform === 'android' && apiUrl.startsWith('http:'))
    throw new Error(
      `EXPO_PUBLIC_API_URL must begin with https://, and is "${apiUrl}": Android lets a release reach no other server.`,
    );
}

config.transformer.getTransformOptions = async (_, { dev, platform }) => {
  if (isInstalled && !dev) checkRelease(platform);
  // A module runs when something of it is first used: the login form needn't wait for what comes after it.
  return { transform: { inlineRequires: true, experimentalImportSupport: false } };
};

module.exports = config;
