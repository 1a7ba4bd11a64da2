const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The build settings are written into the bundle: one built with other settings must not be taken from the cache.
const ajustes = Object.entries(process.env).filter(([nome]) => nome.startsWith('QAV_'));
config.cacheVersion = JSON.stringify(ajustes.sort());

// Opening the app only evaluates what its first screen uses.
const opcoes = config.transformer.getTransformOptions;
config.transformer.getTransformOptions = async (...args) => {
  const { transform, ...outras } = await opcoes(...args);
  return { ...outras, transform: { ...transform, inlineRequires: true } };
};

module.exports = config;
