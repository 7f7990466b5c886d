/** Changes to the generated native projects, in addition to those of the modules' own plugins. */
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

/** The native code starts the component registered as APP_KEY, instead of Expo's "main". */
const startOnAndroid = edit(withMainActivity, (file) =>
  replaceOnce(file, 'getMainComponentName(): String = "main"', `getMainComponentName(): String = "${APP_KEY}"`),
);
const startOnIos = edit(withAppDelegate, (file) => {
  const field = 'var window: UIWindow?\n';
  replaceOnce(file, field, `${field}  let reactNativeFactoryModuleName = "${APP_KEY}"\n`);
});

/** Turns off Android's dark theme: text without a colour would be white, and the area behind the keyboard black. */
const stayLight = edit(withAndroidStyles, ({ resources }) => {
  const theme = resources.style?.find(({ $ }) => $.name === 'AppTheme');
  if (!theme) throw new Error('The native template has no "AppTheme": look at scripts/nativeProjects.cjs');
  theme.$.parent = 'Theme.AppCompat.Light.NoActionBar';
});

/**
 * Opens a link or push message exactly once. When Android restarts the app, it delivers the old link again, so that one
 * is dropped. A link that arrives while the app is starting replaces the first one.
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

/** The task module also requests periodic background work, but the app only needs to wake up for push messages. */
const wakeForMessagesOnly = edit(withInfoPlist, (entries) => {
  entries.UIBackgroundModes = ['remote-notification'];
});

/** Signs releases with the key from the environment, or else with the debug key, which no store accepts. */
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
  [startOnAndroid, stayLight, followLinksOnce, startOnIos, wakeForMessagesOnly, signReleases].reduce(
    (result, change) => change(result),
    config,
  );
