const { withMainApplication } = require('expo/config-plugins');

// Android's HTTP client sends five requests at a time to one host. A screen asks for up to thirteen lists, and what its
// user then saves would wait behind them: on a weak line for as long as the slowest takes.
const CLIENTE = `
    com.facebook.react.modules.network.OkHttpClientProvider.setOkHttpClientFactory(
      com.facebook.react.modules.network.OkHttpClientFactory {
        com.facebook.react.modules.network.OkHttpClientProvider.createClientBuilder(this)
          .dispatcher(okhttp3.Dispatcher().apply { maxRequestsPerHost = 20 })
          .build()
      }
    )
`;

/** Lets a screen ask for all its lists at once. */
module.exports = function withPedidos(config) {
  return withMainApplication(config, (mod) => {
    const inicio = /\n( *loadReactNative\(this\))/;
    if (!inicio.test(mod.modResults.contents)) {
      throw new Error('The Android template has changed: MainApplication.kt starts React Native elsewhere.');
    }
    mod.modResults.contents = mod.modResults.contents.replace(inicio, `${CLIENTE}$1`);
    return mod;
  });
};
