const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

/**
 * A Bluetooth keyboard or a barcode scanner that wakes or falls asleep also changes how one gets about. Android starts the
 * window anew for a change that isn't named here, and what was open in it is gone.
 */
module.exports = function withTeclados(config) {
  return withAndroidManifest(config, (mod) => {
    const { $: atributos } = AndroidConfig.Manifest.getMainActivityOrThrow(mod.modResults);
    const nomes = (atributos['android:configChanges'] ?? '').split('|').filter(Boolean);
    atributos['android:configChanges'] = [...new Set([...nomes, 'navigation'])].join('|');
    return mod;
  });
};
