/*
 * Answers the lookups of React Native's native modules by name. Flags and version are read from
 * the installed package, while sizes, insets and time come from the device. Callbacks are handed
 * to the clock and not called directly, so they take their turn in the phone's time.
 */
import { readFileSync } from 'node:fs';
import type { Device } from './device.ts';
import { stub } from './stub.ts';

const folder = 'node_modules/react-native';

/** React Native's own switches, as in a release build. */
const featureFlags = () => {
  // Each `name() override { return value; }` becomes a function of that name. The value is parsed
  // as JSON when the flag is read, so `false` becomes a boolean and `2.0` the number 2.
  const source = readFileSync(`${folder}/ReactCommon/react/featureflags/ReactNativeFeatureFlagsDefaults.h`, 'utf8');
  const flags = source.matchAll(/(\w+)\(\) override \{\s*return ([\w.]+);/g);
  return Object.fromEntries([...flags].map(([, name, value = '']) => [name, () => JSON.parse(value)]));
};
const version = () => {
  const [major, minor, patch] = JSON.parse(readFileSync(`${folder}/package.json`, 'utf8'))
    .version.split('.')
    .map(Number);
  return { major, minor, patch };
};

/** React Native checks whether these exist, and works without them. */
const missingModules =
  /^(Native(ViewTransition|IntersectionObserver|MutationObserver)Cxx|NativeUnimoduleProxy|EX|Expo|LogBox|RedBox)/;
/**
 * The key is the system that runs, and its pattern names the modules that it must not find. On iOS
 * `IntentAndroid` therefore gives null, although the table below holds it for both systems.
 */
const otherSystemsModules = {
  android: /^(AccessibilityManager|ActionSheetManager|AlertManager|LinkingManager)$/,
  ios: /Android|^AccessibilityInfo$/,
};

interface AnimationConfig {
  toValue: number;
  /**
   * The value -1 marks an endless animation, whose callback is never called.
   */
  iterations?: number;
}
type Callback = (value: unknown) => void;

/** Finds a native module of React Native by its name. `elementFunctions` measures the app's views. */
export const reactNativeModules = ({ system, width, height, insets, clock }: Device, elementFunctions: object) => {
  const isIos = system === 'ios';
  const constants = (values: object, others?: object) => stub({ getConstants: () => values, ...others });
  // Each of the names becomes a function that passes `value` to its first argument. Further
  // arguments, such as a callback for errors, are ignored.
  const answeringWith = (value: unknown, ...names: string[]) =>
    stub(Object.fromEntries(names.map((name) => [name, (done: Callback) => clock.later(() => done(value))])));
  const screen = { scale: 3, fontScale: 1, width, height, densityDpi: 480 };
  // Android is told its size in pixels: 393 points at a scale of 3 are 1179. The factor here has
  // to stay equal to `scale`.
  const pixels = { ...screen, width: width * 3, height: height * 3 };
  const linking = stub({ getInitialURL: async () => null });
  // The batching function is listed as undefined on purpose of the lookup in `stub`: a member that
  // is not listed would come back as a function, and a check for its existence would succeed.
  const animated = stub({
    // animations end at once; endless ones never start
    startAnimatingNode: (_id: number, _node: number, { toValue, iterations }: AnimationConfig, done: Callback) =>
      iterations === -1 ? undefined : clock.later(() => done({ finished: true, value: toValue }), 1),
    getValue: (_node: number, done: Callback) => clock.later(() => done(0)),
    queueAndExecuteBatchedOperations: undefined,
  });

  const modules: Record<string, object> = {
    NativeReactNativeFeatureFlagsCxx: featureFlags(),
    PlatformConstants: constants({
      reactNativeVersion: version(),
      Version: 35,
      osVersion: '18.5',
      interfaceIdiom: 'phone',
    }),
    DeviceInfo: constants({
      Dimensions: isIos ? { window: screen, screen } : { windowPhysicalPixels: pixels, screenPhysicalPixels: pixels },
    }),
    SourceCode: constants({ scriptURL: isIos ? 'file:///app/main.jsbundle' : 'assets://index.android.bundle' }),
    AppState: constants(
      { initialAppState: 'active' },
      { getCurrentAppState: (done: Callback) => clock.later(() => done({ app_state: 'active' })) },
    ),
    I18nManager: constants({ isRTL: false, doLeftAndRightSwapInRTL: true, localeIdentifier: 'en_US' }),
    StatusBarManager: constants({ HEIGHT: insets.top }),
    RNCSafeAreaContext: constants({ initialWindowMetrics: { insets, frame: { x: 0, y: 0, width, height } } }),
    AccessibilityInfo: answeringWith(
      false,
      'isReduceMotionEnabled',
      'isTouchExplorationEnabled',
      'isInvertColorsEnabled',
    ),
    AccessibilityManager: answeringWith(false, 'getCurrentReduceMotionState', 'getCurrentVoiceOverState'),
    NativeMicrotasksCxx: { queueMicrotask },
    NativePerformanceCxx: stub({ now: clock.elapsed }),
    NativeDOMCxx: stub(elementFunctions),
    NativeAnimatedModule: animated,
    NativeAnimatedTurboModule: animated,
    LinkingManager: linking,
    IntentAndroid: linking,
  };
  // Null tells the caller that the module does not exist, and this is decided before the table is
  // read. An unlisted name gets a new stub with empty constants at each lookup, while a listed one
  // gives the same object again.
  return (name: string) =>
    missingModules.test(name) || otherSystemsModules[system].test(name) ? null : (modules[name] ?? constants({}));
};
