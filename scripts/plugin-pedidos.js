const { copyFileSync } = require('node:fs');
const path = require('node:path');
const { withMainApplication } = require('expo/config-plugins');

const ARQUIVO = 'ClienteHttp.kt';
// React Native makes its own client as it starts, unless it is told before.
const INSTALAR =
  '    com.facebook.react.modules.network.OkHttpClientProvider.setOkHttpClientFactory(ClienteHttp)\n';

/** Puts the app's own HTTP client into the Android project. */
module.exports = function withPedidos(config) {
  return withMainApplication(config, (mod) => {
    const { modResults } = mod;
    const inicio = /\n( *loadReactNative\(this\))/;
    if (!inicio.test(modResults.contents)) {
      throw new Error('The Android template has changed: MainApplication.kt starts React Native elsewhere.');
    }
    copyFileSync(path.join(__dirname, ARQUIVO), path.join(path.dirname(modResults.path), ARQUIVO));
    modResults.contents = modResults.contents.replace(inicio, `\n${INSTALAR}$1`);
    return mod;
  });
};
