/** The native projects start the component registered under this key instead of Expo's "main". */
const { withAppDelegate, withMainActivity } = require('expo/config-plugins');

const APP_KEY = 'QvPomelin';

/**
 * Changes the first occurrence, in place. If a new template words the line differently, the build
 * stops here instead of silently keeping the old name.
 */
const replaceOnce = (file, from, to) => {
  if (!file.contents.includes(from))
    throw new Error(`The native template has no "${from}": look at scripts/appKey.cjs`);
  file.contents = file.contents.replace(from, to);
};

module.exports = (config) =>
  withAppDelegate(
    withMainActivity(config, (project) => {
      replaceOnce(
        project.modResults,
        'getMainComponentName(): String = "main"',
        `getMainComponentName(): String = "${APP_KEY}"`,
      );
      return project;
    }),
    (project) => {
      // The replacement repeats this line, so the window stays declared and the new property
      // follows it.
      const field = 'var window: UIWindow?\n';
      replaceOnce(project.modResults, field, `${field}  let reactNativeFactoryModuleName = "${APP_KEY}"\n`);
      return project;
    },
  );
