const { withAndroidManifest } = require('expo/config-plugins');

/** Android answers "can't be opened" for every kind of link that the manifest doesn't name. */
const LINKS = ['https', 'mailto', 'tel', 'whatsapp'];

module.exports = function withLinks(config) {
  return withAndroidManifest(config, (mod) => {
    const { manifest } = mod.modResults;
    manifest.queries = [
      {
        intent: LINKS.map((scheme) => ({
          action: [
            {
              $: {
                'android:name':
                  scheme === 'tel' ? 'android.intent.action.DIAL' : 'android.intent.action.VIEW',
              },
            },
          ],
          data: [{ $: { 'android:scheme': scheme } }],
        })),
      },
    ];
    return mod;
  });
};
