const { withAndroidManifest } = require('expo/config-plugins');

/** Android 11 and newer let an app see another one only when its manifest names the other's intent. */
module.exports = (config, actions) =>
  withAndroidManifest(config, (manifest) => {
    const { queries } = manifest.modResults.manifest;
    queries[0] ??= {};
    queries[0].intent = [
      ...(queries[0].intent ?? []),
      ...actions.map((action) => ({ action: [{ $: { 'android:name': action } }] })),
    ];
    return manifest;
  });
