/** What the native projects need beside what the modules' own plugins write into them. */
const {
  withAndroidStyles,
  withAppBuildGradle,
  withAppDelegate,
  withInfoPlist,
  withMainActivity,
} = require('expo/config-plugins');

const APP_KEY = 'QvPomelin';

const replaceOnce = (file, from, to) => {
  if (!file.contents.includes(from))
    throw new Error(`The native template has no "${from}": look at scripts/nativeProjects.cjs`);
  file.contents = file.contents.replace(from, to);
};

const edit = (withFile, change) => (config) =>
  withFile(config, (project) => {
    change(project.modResults);
    return project;
  });

/** They start the component registered under this key instead of Expo's "main". */
const startOnAndroid = edit(withMainActivity, (file) =>
  replaceOnce(file, 'getMainComponentName(): String = "main"', `getMainComponentName(): String = "${APP_KEY}"`),
);
const startOnIos = edit(withAppDelegate, (file) => {
  const field = 'var window: UIWindow?\n';
  replaceOnce(file, field, `${field}  let reactNativeFactoryModuleName = "${APP_KEY}"\n`);
});

/** On an Android phone set to dark, texts without a colour would be white, and black show where the keyboard was. */
const stayLight = edit(withAndroidStyles, ({ resources }) => {
  const theme = resources.style?.find(({ $ }) => $.name === 'AppTheme');
  if (!theme) throw new Error('The native template has no "AppTheme": look at scripts/nativeProjects.cjs');
  theme.$.parent = 'Theme.AppCompat.Light.NoActionBar';
});

/**
 * Android gives an app that it begins again the link or the message that once started it, and tells one that is still
 * beginning nothing of a newer one: the activity keeps the latest, and none that was followed before.
 */
const followLinksOnce = edit(withMainActivity, (file) => {
  replaceOnce(file, 'import android.os.Build\n', 'import android.content.Intent\nimport android.os.Build\n');
  replaceOnce(
    file,
    'override fun onCreate(savedInstanceState: Bundle?) {\n',
    `override fun onNewIntent(intent: Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }

  override fun onCreate(savedInstanceState: Bundle?) {
    val isFromHistory = (intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (savedInstanceState != null || isFromHistory) setIntent(Intent(Intent.ACTION_MAIN))
`,
  );
});

/** The module for tasks asks to be woken at any time, but the app only wakes for a message. */
const sleepInBackground = edit(withInfoPlist, (entries) => {
  entries.UIBackgroundModes = ['remote-notification'];
});

/** A release bears the key named in the environment; without one it is good for trying out only. */
const signReleases = edit(withAppBuildGradle, (file) => {
  replaceOnce(
    file,
    'signed-apk-android.\n            signingConfig signingConfigs.debug',
    'signed-apk-android.\n            signingConfig signingConfigs.release',
  );
  replaceOnce(
    file,
    'signingConfigs {\n',
    `signingConfigs {
        release {
            storeFile file(System.getenv('KEYSTORE') ?: 'debug.keystore')
            storePassword System.getenv('KEYSTORE_PASSWORD') ?: 'android'
            keyAlias System.getenv('KEY_ALIAS') ?: 'androiddebugkey'
            keyPassword System.getenv('KEYSTORE_PASSWORD') ?: 'android'
        }
`,
  );
});

module.exports = (config) =>
  [startOnAndroid, stayLight, followLinksOnce, startOnIos, sleepInBackground, signReleases].reduce(
    (result, change) => change(result),
    config,
  );
