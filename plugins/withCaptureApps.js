const { withAndroidManifest } = require('expo/config-plugins');

/** Android 11 and newer let an app see another one only when its manifest names the other's intent. */
module.exports = (config, actions) =>
  withAndroidManifest(config, (manifest) => {
    const { queries } = manifest.modResults.manifest;
    queries[0] ??= {};
    const intents = queries[0].intent ?? [];
    // A project that was generated before and is only brought up to date has them already.
    const names = intents.flatMap(({ action }) => action.map(({ $ }) => $['android:name']));
    const missing = actions.filter((action) => !names.includes(action));
    queries[0].intent = [
      ...intents,
      ...missing.map((action) => ({ action: [{ $: { 'android:name': action } }] })),
    ];
    return manifest;
  });
