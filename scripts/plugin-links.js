const { withAndroidManifest } = require('expo/config-plugins');

/** Android answers "can't be opened" for every kind of link that the manifest doesn't name. */
const LINKS = ['https', 'mailto', 'tel', 'whatsapp'];

// The app asks and opens with VIEW, so this is the action that must be named, for phone numbers too.
const VER = [{ $: { 'android:name': 'android.intent.action.VIEW' } }];

module.exports = function withLinks(config) {
  return withAndroidManifest(config, (mod) => {
    mod.modResults.manifest.queries = [
      { intent: LINKS.map((scheme) => ({ action: VER, data: [{ $: { 'android:scheme': scheme } }] })) },
    ];
    return mod;
  });
};
