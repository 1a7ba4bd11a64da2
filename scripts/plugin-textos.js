const { AndroidConfig, withAndroidStyles } = require('expo/config-plugins');

/**
 * React Native measures a line by how far its letters advance, Android 15 breaks it by how wide they are drawn:
 * a last word that finds no room goes out of sight.
 */
module.exports = function withTextos(config) {
  return withAndroidStyles(config, (mod) => {
    AndroidConfig.Styles.assignStylesValue(mod.modResults, {
      add: true,
      parent: AndroidConfig.Styles.getAppThemeGroup(),
      name: 'android:useBoundsForWidth',
      value: 'false',
      targetApi: '35',
    });
    return mod;
  });
};
