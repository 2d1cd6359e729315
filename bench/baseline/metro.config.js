const { join } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');
const application = require('../../metro.config.js');

const config = getDefaultConfig(__dirname);
config.watchFolders = [join(__dirname, '../../node_modules')];
config.resolver.resolveRequest = application.resolver.resolveRequest;

module.exports = config;
