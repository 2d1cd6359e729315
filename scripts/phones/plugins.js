// What the projects for phones get that Expo has no setting for.
const {
  CodeGenerator,
  withAndroidManifest,
  withAppDelegate,
  withMainApplication,
} = require('expo/config-plugins');

/** Puts a line of native code before another one. */
const before = (anchor, newSrc) => (config) => {
  const { contents } = CodeGenerator.mergeContents({
    src: config.modResults.contents,
    newSrc,
    tag: 'application-direction',
    anchor,
    offset: 0,
    comment: '//',
  });
  config.modResults.contents = contents;
  return config;
};

/**
 * Layouts go by the language that was chosen in the application (`forceRTL`), never by the phone's: else the first start on an
 * Arabic phone would be mirrored, and begin anew.
 */
function withOwnDirection(config) {
  const android = before(
    /^\s*loadReactNative\(this\)/,
    '    com.facebook.react.modules.i18nmanager.I18nUtil.instance.allowRTL(this, false)',
  );
  // What `allowRTL` of `RCTI18nUtil` stores: Swift may not know that class, as React's own module leaves out some.
  const iPhone = before(
    /^\s*let delegate = ReactNativeDelegate\(\)/,
    '    UserDefaults.standard.set(false, forKey: "RCTI18nUtil_allowRTL")',
  );
  return withAppDelegate(withMainApplication(config, android), iPhone);
}

/** Who may use the camera needs one, says the store of Android, unless the manifest says otherwise. */
const withoutNeedOfCamera = (config) =>
  withAndroidManifest(config, (changed) => {
    const names = ['android.hardware.camera', 'android.hardware.camera.autofocus'];
    changed.modResults.manifest['uses-feature'] = names.map((name) => ({
      $: { 'android:name': name, 'android:required': 'false' },
    }));
    return changed;
  });

module.exports = { withOwnDirection, withoutNeedOfCamera };
