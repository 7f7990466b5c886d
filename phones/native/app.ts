/*
 * Runs the app's built bundle in a Node `vm` context whose globals take the place of a phone's
 * native side. `startApp` keeps a fixed order: the globals come first, then the bundle, which
 * registers its callable modules, and then the app starts through one of them. Dates, timers,
 * frames and React's tasks all follow the device's clock, so scheduled work waits until that clock
 * is advanced.
 */
import { globSync, readFileSync } from 'node:fs';
import type { DatabaseSync } from 'node:sqlite';
import vm from 'node:vm';
import type { Gateway } from '../../gateway/gateway.ts';
import type { Clock } from './clock.ts';
import type { Device, System } from './device.ts';
import type { Emitter } from './emitter.ts';
import { expoGlobal } from './expo.ts';
import { reactNativeModules } from './reactNative.ts';
import { createRenderer } from './renderer.ts';
import { doNothing, stub } from './stub.ts';

interface AppRegistry {
  getAppKeys: () => string[];
  runApplication: (name: string, parameters: object) => void;
}

const scripts = new Map<System, vm.Script>();
/** The bundle that `scripts/build.ts` made, compiled once. */
const scriptOf = (system: System) => {
  // This search runs even when the script is already compiled, so a missing bundle always gives
  // the error below.
  const [filename] = globSync(`dist/${system}/_expo/static/js/${system}/*.js`);
  if (!filename) throw new Error(`There is no bundle for ${system}: npm run build ${system}`);
  // One compiled script can run in many contexts, so phones of the same system share the
  // compilation but not the app's state.
  const script = scripts.get(system) ?? new vm.Script(readFileSync(filename, 'utf8'), { filename });
  scripts.set(system, script);
  return script;
};

const createDateClass = (clock: Clock) =>
  class extends Date {
    constructor(...args: []) {
      // Only a call without arguments takes the phone's time; `new Date(0)` still means 1970.
      super(...((args.length ? args : [clock.now()]) as []));
    }
    static override now = clock.now;
  };

/** Runs React's tasks as timers of the phone's clock. */
const scheduler = ({ later, elapsed }: Clock) => {
  type Task = { work?: (isLate: boolean) => Task['work'] };
  return stub({
    unstable_now: elapsed,
    // React is never asked to pause, so a task's work is not cut into time slices.
    unstable_shouldYield: () => false,
    unstable_scheduleCallback: (_priority: number, work: Task['work']) => {
      const task: Task = { work };
      // With no delay given, the task is due at the current time. Priorities are ignored: tasks
      // due at the same moment run in the order they were scheduled.
      later(() => {
        // Work may return more work, which runs at once in the same timer. `task.work` is read
        // only when the timer fires, so a task cancelled before then does nothing.
        for (let next = task.work; typeof next === 'function'; ) next = next(false);
      });
      return task;
    },
    unstable_cancelCallback: (task: Task) => {
      task.work = undefined;
    },
    unstable_ImmediatePriority: 1,
    unstable_UserBlockingPriority: 2,
    unstable_NormalPriority: 3,
    unstable_LowPriority: 4,
    unstable_IdlePriority: 5,
  });
};

/** Runs the app's bundle as a phone does, with stand-ins for everything native. */
export const startApp = (device: Device, gateway: Gateway, storage: DatabaseSync) => {
  const { system, clock, report } = device;
  const { renderFunctions, elementFunctions, screen } = createRenderer(device);
  const moduleOf = reactNativeModules(device, elementFunctions);
  const expo = expoGlobal(device, gateway, storage);
  const callableModules = new Map<string, () => unknown>();

  const context = vm.createContext({
    TextEncoder,
    TextDecoder,
    atob,
    btoa,
    Date: createDateClass(clock),
    setTimeout: clock.later,
    setInterval: clock.repeat,
    clearTimeout: clock.clear,
    clearInterval: clock.clear,
    // A frame comes 16 ms later, and its step gets the time since the phone was switched on, not
    // the date.
    requestAnimationFrame: (step: (now: number) => void) => clock.later(() => step(clock.elapsed()), 16),
    cancelAnimationFrame: clock.clear,
    expo,
    nativeModuleProxy: new Proxy({}, { get: (_, name) => moduleOf(String(name)) }),
    nativeFabricUIManager: stub(renderFunctions),
    nativeRuntimeScheduler: scheduler(clock),
    nativePerformanceNow: clock.elapsed,
    nativeLoggingHook: doNothing,
    HermesInternal: { hasPromise: () => true, enablePromiseRejectionTracker: doNothing },
    RN$Bridgeless: true,
    RN$enableMicrotasksInReact: true,
    // Returning true marks the error as handled.
    RN$handleException: (error: unknown) => {
      report(error);
      return true;
    },
    // Keeps the getter without calling it; the module is fetched only after the bundle has run.
    RN$registerCallableModule: (name: string, get: () => unknown) => void callableModules.set(name, get),
    RN$LegacyInterop_UIManager_getConstants: () => ({}),
    RN$LegacyInterop_UIManager_getConstantsForViewManager: doNothing,
    __nativeComponentRegistry__hasComponent: (name: string) => !(system === 'ios' && name === 'AIRGoogleMap'),
  });
  // Has to precede the bundle, which expects to find `global`.
  vm.runInContext('globalThis.global = globalThis', context);
  scriptOf(system).runInContext(context);

  const registry = callableModules.get('AppRegistry')?.() as AppRegistry;
  const events = callableModules.get('RCTDeviceEventEmitter')?.() as Emitter;
  // Catches only what is thrown synchronously; a promise that rejects inside `work` passes by.
  const reportErrors = (work: () => void) => {
    try {
      work();
    } catch (error) {
      report(error);
    }
  };
  // Starts the app that was registered last.
  reportErrors(() =>
    registry.runApplication(registry.getAppKeys().at(-1) ?? '', { rootTag: 1, initialProps: {}, fabric: true }),
  );
  return {
    screen,
    /** Sends a system event to the whole app, such as a link. */
    sendEvent: (event: string, payload?: unknown) => reportErrors(() => events.emit(event, payload)),
    /** Sends an event of one of Expo's modules to the app. */
    sendModuleEvent: (module: string, event: string, payload: unknown) =>
      reportErrors(() => expo.modules[module]?.emit(event, payload)),
  };
};
