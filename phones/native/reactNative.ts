import { readFileSync } from 'node:fs';
import { anything } from './anything.ts';
import type { Device } from './device.ts';

const folder = 'node_modules/react-native';

/** React Native's own switches, as in a release build. */
const featureFlags = () => {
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
const absent =
  /^(Native(ViewTransition|IntersectionObserver|MutationObserver)Cxx|NativeUnimoduleProxy|EX|Expo|LogBox|RedBox)/;
const foreign = {
  android: /^(AccessibilityManager|ActionSheetManager|AlertManager|LinkingManager)$/,
  ios: /Android|^AccessibilityInfo$/,
};

interface Movement {
  toValue: number;
  iterations?: number;
}
type Answer = (value: unknown) => void;

/** Finds a native module of React Native by its name. `elements` measures the app's views. */
export const reactNativeModules = ({ system, width, height, insets, clock }: Device, elements: object) => {
  const isIos = system === 'ios';
  const constants = (values: object, others?: object) => anything({ getConstants: () => values, ...others });
  const answering = (value: unknown, ...names: string[]) =>
    anything(Object.fromEntries(names.map((name) => [name, (done: Answer) => clock.later(() => done(value))])));
  const screen = { scale: 3, fontScale: 1, width, height, densityDpi: 480 };
  const pixels = { ...screen, width: width * 3, height: height * 3 };
  const linking = anything({ getInitialURL: async () => null });
  const animated = anything({
    // animations end at once; endless ones never start
    startAnimatingNode: (_id: number, _node: number, { toValue, iterations }: Movement, done: Answer) =>
      iterations === -1 ? undefined : clock.later(() => done({ finished: true, value: toValue }), 1),
    getValue: (_node: number, done: Answer) => clock.later(() => done(0)),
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
      { getCurrentAppState: (done: Answer) => clock.later(() => done({ app_state: 'active' })) },
    ),
    I18nManager: constants({ isRTL: false, doLeftAndRightSwapInRTL: true, localeIdentifier: 'en_US' }),
    StatusBarManager: constants({ HEIGHT: insets.top }),
    RNCSafeAreaContext: constants({ initialWindowMetrics: { insets, frame: { x: 0, y: 0, width, height } } }),
    AccessibilityInfo: answering(false, 'isReduceMotionEnabled', 'isTouchExplorationEnabled', 'isInvertColorsEnabled'),
    AccessibilityManager: answering(false, 'getCurrentReduceMotionState', 'getCurrentVoiceOverState'),
    NativeMicrotasksCxx: { queueMicrotask },
    NativePerformanceCxx: anything({ now: clock.passed }),
    NativeDOMCxx: anything(elements),
    NativeAnimatedModule: animated,
    NativeAnimatedTurboModule: animated,
    LinkingManager: linking,
    IntentAndroid: linking,
  };
  return (name: string) => (absent.test(name) || foreign[system].test(name) ? null : (modules[name] ?? constants({})));
};
