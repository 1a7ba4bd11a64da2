const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The build settings are written into the bundle: one built with other settings must not be taken from the cache.
const ajustes = Object.entries(process.env).filter(([nome]) => nome.startsWith('QAV_'));
config.cacheVersion = JSON.stringify(ajustes.sort());

module.exports = config;
