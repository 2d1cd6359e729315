const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The built files hold the settings: those that were built with others must not be taken again.
config.cacheVersion = JSON.stringify(require('./app.config.js'));

// The client only parses and prints documents: the small twin of the library does that at a quarter of its size.
const graphql = require.resolve('./src/api/graphqlLanguage.ts');
config.resolver.resolveRequest = (context, name, platform) =>
  context.resolveRequest(context, name === 'graphql' ? graphql : name, platform);

// A module runs when something of it is first used: the login form needn't wait for what comes after it.
config.transformer.getTransformOptions = async () => ({
  transform: { inlineRequires: true, experimentalImportSupport: false },
});

module.exports = config;
