import type { NativeMethods, PlainType } from '../natives/natives';
import { fromBase64, toBase64 } from './base64';
import type { FormPart, Outside, Settings } from './outside';
import { refusalOfCall } from './refusals';
import type { Report } from './report';
import type { Surroundings } from './surroundings';
import type { Views } from './views';

type Modules = Record<string, Record<string, any>>;

type Phone = {
  outside: Outside;
  settings: Settings;
  report: Report;
  surroundings: Surroundings;
  views: Views;
  /** The bytes of a file on the phone. */
  readFile: (address: string) => Uint8Array;
};

/**
 * The modules of the toolkit and of packages in its style. Whatever has no answer here gives an empty value of the
 * kind that its spec names.
 */
export function installToolkitModules(phone: Phone, animations: Modules) {
  const { settings, report } = phone;
  const answers: Modules = {
    ...deviceFacts(phone),
    ...engineParts(phone),
    ...network(phone),
    ...crashReporter(phone),
    ...animations,
  };
  const modules: Modules = {};
  const find = (name: string) => {
    const methods = settings.natives.modules[name];
    // The script asks for many that only some phones have.
    if (!methods && !answers[name]) return null;
    return (modules[name] ??= { ...offer(name, methods ?? {}, answers[name] ?? {}, report) });
  };
  Object.assign(globalThis, {
    __turboModuleProxy: find,
    nativeModuleProxy: new Proxy({}, { get: (_, name) => find(String(name)) }),
  });
}

function offer(module: string, methods: NativeMethods, answers: Modules[string], report: Report) {
  const offered = Object.entries(methods).map(([name, { takes, returns }]) => {
    const answer = answers[name] ?? (() => emptyValue(returns));
    // Those in C++ are more forgiving.
    if (module.endsWith('Cxx')) return [name, answer];
    const checked = (...args: unknown[]) => {
      const refusal = refusalOfCall(takes, args);
      if (refusal) report.add(`${module}.${name} ${refusal}`);
      return answer(...args);
    };
    return [name, checked];
  });
  return { ...answers, ...Object.fromEntries(offered) };
}

function emptyValue(type: PlainType): unknown {
  if (typeof type !== 'object') {
    return { boolean: false, string: '', number: 0, array: [], anything: {} }[type as string];
  }
  if ('promise' in type) return Promise.resolve(emptyValue(type.promise));
  if ('optional' in type) return null;
  return Object.fromEntries(
    Object.entries(type.object).map(([name, inner]) => [name, emptyValue(inner)]),
  );
}

function deviceFacts({ settings, surroundings }: Phone): Modules {
  const scale = 2.625;
  const pixels = {
    width: settings.window.width * scale,
    height: settings.window.height * scale,
    scale,
    fontScale: 1,
    densityDpi: 420,
  };
  const dimensions = { windowPhysicalPixels: pixels, screenPhysicalPixels: pixels };
  const answerNo = (done: (answer: boolean) => void) => void surroundings.later(() => done(false));
  const accessibility = Object.keys(settings.natives.modules.AccessibilityInfo ?? {});
  const online = { type: 'wifi', isConnected: true, isInternetReachable: true, details: {} };
  return {
    PlatformConstants: {
      getConstants: () => ({
        isTesting: false,
        reactNativeVersion: { major: 0, minor: 0, patch: 0, prerelease: null },
        Version: 34,
        Release: '14',
        Model: 'Host',
        Brand: 'host',
        uiMode: 'normal',
      }),
    },
    DeviceInfo: { getConstants: () => ({ Dimensions: dimensions, isEdgeToEdge: true }) },
    SourceCode: { getConstants: () => ({ scriptURL: 'assets://index.android.bundle' }) },
    StatusBarManager: { getConstants: () => ({ HEIGHT: 24, DEFAULT_BACKGROUND_COLOR: 0 }) },
    I18nManager: { getConstants: () => ({ isRTL: false, doLeftAndRightSwapInRTL: true }) },
    AppState: {
      getConstants: () => ({ initialAppState: 'active' }),
      getCurrentAppState: (done: (state: object) => void) =>
        void surroundings.later(() => done({ app_state: 'active' })),
    },
    Appearance: { getColorScheme: () => 'light' },
    AccessibilityInfo: Object.fromEntries(
      accessibility.filter((name) => name.startsWith('is')).map((name) => [name, answerNo]),
    ),
    IntentAndroid: {
      getInitialURL: async () => null,
      canOpenURL: async () => true,
    },
    RNCNetInfo: { getCurrentState: async () => online },
    // Nothing else of the keyboard's package has constants.
    KeyboardController: { getConstants: () => ({}) },
  };
}

function engineParts({ outside, settings, surroundings, views }: Phone): Modules {
  const { setTimeout, clearTimeout } = globalThis;
  const { emit, later } = surroundings;
  const watched = new Set<number>();
  return {
    NativeMicrotasksCxx: { queueMicrotask: (run: () => void) => void Promise.resolve().then(run) },
    NativeIdleCallbacksCxx: {
      requestIdleCallback: (run: IdleRequestCallback) =>
        setTimeout(() => run({ didTimeout: false, timeRemaining: () => 50 }), 1),
      cancelIdleCallback: clearTimeout,
    },
    NativeReactNativeFeatureFlagsCxx: Object.fromEntries(
      Object.entries(settings.natives.switches).map(([name, value]) => [name, () => value]),
    ),
    NativeDOMCxx: views.domModule(),
    NativePerformanceCxx: { now: outside.now },
    // The toolkit's own animations are over at once. Unless they said so, screens would wait for them.
    NativeAnimatedModule: {
      startListeningToAnimatedNodeValue: (tag: number) => void watched.add(tag),
      stopListeningToAnimatedNodeValue: (tag: number) => void watched.delete(tag),
      startAnimatingNode(
        _id: number,
        tag: number,
        { toValue }: { toValue: number },
        done: (end: { finished: boolean; value: number }) => void,
      ) {
        if (watched.has(tag)) emit('onAnimatedValueUpdate', { tag, value: toValue });
        later(() => done({ finished: true, value: toValue }), 16);
      },
    },
    RNGetRandomValues: {
      getRandomBase64: (length: number) => toBase64(outside.randomBytes(length)),
    },
  };
}

type RequestBody = {
  string?: string;
  base64?: string;
  formData?: {
    fieldName: string;
    headers: Record<string, string>;
    string?: string;
    uri?: string;
  }[];
};

function network({ outside, surroundings: { emit }, readFile }: Phone): Modules {
  const part = ({
    fieldName,
    headers,
    string = '',
    uri,
  }: NonNullable<RequestBody['formData']>[0]): FormPart => ({
    fieldName,
    headers,
    content: uri ? readFile(uri) : string,
  });
  return {
    Networking: {
      sendRequest(
        method: string,
        url: string,
        id: number,
        headers: [string, string][],
        { string, base64, formData }: RequestBody,
        responseType: string,
      ) {
        const parts = formData?.map(part);
        const body = base64 === undefined ? string : fromBase64(base64);
        outside.request({ method, url, headers, body, parts }, (reply) => {
          if ('error' in reply) return emit('didCompleteNetworkResponse', [id, reply.error, false]);
          if (parts) emit('didSendNetworkData', [id, 1, 1]);
          const { status, bytes } = reply;
          emit('didReceiveNetworkResponse', [
            id,
            status,
            Object.fromEntries(reply.headers),
            reply.url,
          ]);
          const data = responseType === 'base64' ? toBase64(bytes) : outside.decode(bytes);
          emit('didReceiveNetworkData', [id, data]);
          emit('didCompleteNetworkResponse', [id, null]);
        });
      },
    },
    // The app goes on without what others change meanwhile.
    WebSocketModule: {
      connect: (_url: string, _protocols: unknown, _options: unknown, id: number) =>
        emit('websocketFailed', { id, message: 'There are no sockets' }),
    },
  };
}

function crashReporter({ outside, report }: Phone): Modules {
  return {
    RNSentry: {
      async captureEnvelope(envelope: string) {
        const text = outside.decode(fromBase64(envelope));
        const crash = text.indexOf('"exception"');
        if (crash >= 0) report.add(`Reported as a crash: ${text.slice(crash, crash + 1500)}`);
        return true;
      },
    },
  };
}
