const { withAndroidManifest } = require('expo/config-plugins');

/**
 * Adds the intents of the capture apps to the Android manifest. Since Android 11, an app can only find another app if
 * its own manifest names an intent of that app.
 */
module.exports = (config, actions) =>
  withAndroidManifest(config, (manifest) => {
    const { queries } = manifest.modResults.manifest;
    queries[0] ??= {};
    const intents = queries[0].intent ?? [];
    // If the Android project was made before, its manifest has these intents already.
    const names = intents.flatMap(({ action }) => action.map(({ $ }) => $['android:name']));
    const missing = actions.filter((action) => !names.includes(action));
    queries[0].intent = [
      ...intents,
      ...missing.map((action) => ({ action: [{ $: { 'android:name': action } }] })),
    ];
    return manifest;
  });
