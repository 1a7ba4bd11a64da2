const path = require('node:path');

const { getDefaultConfig } = require('expo/metro-config');

// An app without its service's address is of no use to anybody: better no bundle than one that can't start.
const args = process.argv;
const instalavel = args.includes('export:embed')
  ? args[args.indexOf('--dev') + 1] === 'false'
  : args.includes('export') && args.includes('android');
if (instalavel && !process.env.QAV_URL_SERVICO) {
  throw new Error("A release build needs the service's address: set QAV_URL_SERVICO.");
}

const config = getDefaultConfig(__dirname);

// The build settings are written into the bundle: one built with other settings must not be taken from the cache.
// The key that signs the package is none of the bundle's business.
const ajustes = Object.entries(process.env).filter(([nome]) => /^QAV_(?!KEYSTORE)/.test(nome));
config.cacheVersion = JSON.stringify(ajustes.sort());

// What tests and builds write comes and goes while the app runs. Watching it would end the bundler, which asks with
// whole paths and with such as begin here.
const separador = '[\\\\/]';
const aqui = [...__dirname.split(path.sep).map((nome) => nome.replace(/\W/g, '\\$&')), ''].join(separador);
config.resolver.blockList = [
  config.resolver.blockList ?? [],
  new RegExp(`^(?:${aqui})?(?:test-results|telas|dist)(?:${separador}|$)`),
].flat();

// Opening the app only evaluates what its first screen uses.
const opcoes = config.transformer.getTransformOptions;
config.transformer.getTransformOptions = async (...args) => {
  const { transform, ...outras } = await opcoes(...args);
  return { ...outras, transform: { ...transform, inlineRequires: true } };
};

// The router brings a second icon font, a megabyte, for native tabs that this app doesn't have. An installable
// Android app has its own icon font built in (app.config.ts), and needs no second copy in the bundle.
const dispensavel = (nome, plataforma) =>
  nome.startsWith('@expo-google-fonts/material-symbols') ||
  (instalavel && plataforma === 'android' && nome.endsWith('/Ionicons.ttf'));
const resolver = config.resolver.resolveRequest;
config.resolver.resolveRequest = (contexto, nome, plataforma) =>
  dispensavel(nome, plataforma)
    ? { type: 'empty' }
    : (resolver ?? contexto.resolveRequest)(contexto, nome, plataforma);

module.exports = config;
