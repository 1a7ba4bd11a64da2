const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

/**
 * What may change while the app is open: a Bluetooth keyboard or a barcode scanner that wakes or falls asleep changes how one
 * gets about, and in the phone's settings there are larger texts, bold ones, the language and the colours. Android starts the
 * window anew for a change that isn't named here: what was open in it is gone, and no photo or folder can be picked any more.
 * Not "density": touches would stay at the old size.
 */
const MUDANCAS = [
  'navigation',
  'fontScale',
  'fontWeightAdjustment',
  'locale',
  'layoutDirection',
  'colorMode',
];

module.exports = function withTeclados(config) {
  return withAndroidManifest(config, (mod) => {
    const { $: atributos } = AndroidConfig.Manifest.getMainActivityOrThrow(mod.modResults);
    const nomes = (atributos['android:configChanges'] ?? '').split('|').filter(Boolean);
    atributos['android:configChanges'] = [...new Set([...nomes, ...MUDANCAS])].join('|');
    return mod;
  });
};
