// The native side of a phone, as little of it as the app can run on. It runs beside the app's code, before it.
// What a module does not answer in `answers` is a promise of nothing.
globalThis.startNativeSide = ({ platform, storage, checkHas, request, engine }) => {
  const isIOS = platform === 'ios';
  const window = { width: 390, height: 844, scale: 3, fontScale: 1 };
  const failures = [];
  const callable = {};

  const guarded = (work, ...args) => {
    try {
      work(...args);
    } catch (error) {
      failures.push(String(error?.stack ?? error));
    }
  };
  const later = (work, ...args) => engine.setTimeout(() => guarded(work, ...args), 0);
  const emit = (name, ...payload) =>
    later(() => callable.RCTDeviceEventEmitter().emit(name, ...payload));
  const always = (value) => async () => value;
  const calling = (value) => (done) => later(done, value);

  // The engine, and what React Native puts beside it.
  Object.assign(globalThis, engine, {
    global: globalThis,
    HermesInternal: { hasPromise: () => true, getRuntimeProperties: () => ({}) },
    RN$Bridgeless: true,
    RN$registerCallableModule: (name, find) => (callable[name] = find),
    RN$notifyOfFatalException: () => {},
    __nativeComponentRegistry__hasComponent: () => true,
    nativePerformanceNow: engine.now,
    nativeLoggingHook: () => {},
    requestAnimationFrame: (work) => engine.setTimeout(() => guarded(work, engine.now()), 16),
    cancelAnimationFrame: engine.clearTimeout,
    nativeRuntimeScheduler: {
      unstable_scheduleCallback: (_priority, work) => {
        const task = { work };
        const run = () => {
          const next = task.work?.(false);
          task.work = next;
          if (typeof next === 'function') later(run);
        };
        later(run);
        return task;
      },
      unstable_cancelCallback: (task) => (task.work = null),
      unstable_shouldYield: () => false,
      unstable_requestPaint: () => {},
      unstable_now: engine.now,
      unstable_getCurrentPriorityLevel: () => 3,
      unstable_ImmediatePriority: 1,
      unstable_UserBlockingPriority: 2,
      unstable_NormalPriority: 3,
      unstable_LowPriority: 4,
      unstable_IdlePriority: 5,
    },
    RN$LegacyInterop_UIManager_getConstants: () => ({}),
    RN$LegacyInterop_UIManager_getConstantsForViewManager: () => ({ Commands: {} }),
    RN$LegacyInterop_UIManager_getDefaultEventTypes: () => ({}),
  });

  // Views. Each fills the window: a journey presses by name, not by place.
  const roots = new Map();
  const shown = new Set();
  const frame = { x: 0, y: 0, width: window.width, height: window.height };
  const box = [0, 0, frame.width, frame.height];
  let handleEvent = () => {};
  const send = (node, type, payload) =>
    guarded(() => handleEvent(node.handle, type, { target: node.tag, ...payload }));
  const announce = (node) => {
    node.children.forEach(announce);
    if (shown.has(node.tag)) return;
    shown.add(node.tag);
    if (node.props.onLayout) send(node, 'topLayout', { layout: frame });
    if (node.viewName === 'RNCSafeAreaProvider') {
      send(node, 'topInsetsChange', { insets: { top: 47, right: 0, bottom: 34, left: 0 }, frame });
    }
    if (/ModalHostView/.test(node.viewName)) send(node, 'topShow', {});
    if (/^RNS\w*Screen$/.test(node.viewName)) send(node, 'topAppear', {});
  };
  const merge = (props, changes) => {
    const merged = Object.entries({ ...props, ...changes });
    return Object.fromEntries(merged.filter(([, value]) => value !== null && value !== undefined));
  };
  const measure = (_node, done) => later(done, ...box, 0, 0);
  globalThis.nativeFabricUIManager = {
    createNode: (tag, viewName, _root, props, handle) => ({
      tag,
      viewName,
      props: merge({}, props),
      children: [],
      handle,
    }),
    cloneNode: (node) => ({ ...node }),
    cloneNodeWithNewChildren: (node, children = []) => ({ ...node, children: [...children] }),
    cloneNodeWithNewProps: (node, props) => ({ ...node, props: merge(node.props, props) }),
    cloneNodeWithNewChildrenAndProps: (node, first, second) => ({
      ...node,
      props: merge(node.props, second ?? first),
      children: second ? [...first] : [],
    }),
    createChildSet: () => [],
    appendChild: (parent, child) => {
      parent.children.push(child);
      return parent;
    },
    appendChildToSet: (set, child) => void set.push(child),
    completeRoot: (root, children) => {
      roots.set(root, children);
      later(() => roots.get(root) === children && children.forEach(announce));
    },
    registerEventHandler: (handler) => (handleEvent = handler),
    measure,
    measureInWindow: measure,
    measureLayout: (_node, _relative, _onFail, done) => later(done, ...box),
    getBoundingClientRect: () => box,
    configureNextLayoutAnimation: (_config, done) => later(done),
    sendAccessibilityEvent: () => {},
    findShadowNodeByTag_DEPRECATED: () => null,
    setNativeProps: () => {},
    dispatchCommand: () => {},
    compareDocumentPosition: () => 0,
    setIsJSResponder: () => {},
    unstable_DefaultEventPriority: 32,
    unstable_DiscreteEventPriority: 2,
    unstable_ContinuousEventPriority: 8,
    unstable_IdleEventPriority: 268435456,
    unstable_getCurrentEventPriority: () => 32,
  };

  // React Native's modules.
  const blobs = new Map();
  const ask = (id, { method, url, headers, data, responseType }) =>
    request({ method, url, headers, body: data?.string }, (problem, status, answered, text) => {
      if (problem) return void emit('didCompleteNetworkResponse', [id, problem, false]);
      emit('didReceiveNetworkResponse', [id, status, { ...answered }, url]);
      const blobId = `answer-${id}`;
      if (responseType === 'blob') blobs.set(blobId, text);
      const type = answered['content-type'];
      const blob = { blobId, offset: 0, size: text.length, type };
      emit('didReceiveNetworkData', [id, responseType === 'blob' ? blob : text]);
      emit('didCompleteNetworkResponse', [id, null, false]);
    });
  let lastRequest = 0;
  const answers = {
    PlatformConstants: {
      getConstants: () => ({
        reactNativeVersion: {},
        osVersion: '18.5',
        Version: 35,
        Release: '15',
      }),
    },
    DeviceInfo: { getConstants: () => ({ Dimensions: { window, screen: window } }) },
    AppState: {
      getConstants: () => ({ initialAppState: 'active' }),
      getCurrentAppState: calling({ app_state: 'active' }),
    },
    SourceCode: { getConstants: () => ({ scriptURL: 'file:///main.jsbundle' }) },
    StatusBarManager: { getConstants: () => ({ HEIGHT: 47 }), getHeight: calling({ height: 47 }) },
    Appearance: { getColorScheme: () => 'light' },
    AccessibilityInfo: { isReduceMotionEnabled: calling(true) },
    AccessibilityManager: { getCurrentReduceMotionState: calling(true) },
    ExceptionsManager: { reportException: ({ message }) => failures.push(message) },
    Networking: {
      sendRequest: isIOS
        ? (query, done) => {
            done((lastRequest += 1));
            ask(lastRequest, query);
          }
        : (method, url, id, headers, data, responseType) =>
            ask(id, { method, url, headers: Object.fromEntries(headers), data, responseType }),
    },
    FileReaderModule: { readAsText: async ({ blobId }) => blobs.get(blobId) },
    NativeMicrotasksCxx: { queueMicrotask: (work) => void Promise.resolve().then(work) },
    NativeIdleCallbacksCxx: {
      requestIdleCallback: (work) => later(work, { didTimeout: false, timeRemaining: () => 20 }),
      cancelIdleCallback: engine.clearTimeout,
    },
    NativeAnimatedModule: {
      startAnimatingNode: (_id, _node, { toValue }, done) =>
        later(done, { finished: true, value: toValue ?? 0 }),
      getValue: (_tag, done) => later(done, 0),
    },
    RNCAsyncStorage: {
      multiGet: (keys, done) =>
        later(
          done,
          null,
          [...keys].map((key) => [key, storage.entries[key] ?? null]),
        ),
      multiSet: (pairs, done) => {
        Object.assign(storage.entries, Object.fromEntries(pairs));
        later(done, null);
      },
      multiRemove: (keys, done) => {
        for (const key of keys) delete storage.entries[key];
        later(done, null);
      },
      getAllKeys: (done) => later(done, null, Object.keys(storage.entries)),
    },
    RNCNetInfo: { getCurrentState: always({ type: 'wifi', isConnected: true }) },
    RNCSafeAreaContext: { getConstants: () => ({}) },
  };
  const nothing = () => Promise.resolve(null);
  const fill = (own, target = {}) =>
    new Proxy(target, {
      get: (_, name) => {
        if (own && name in own) return own[name];
        if (name in target || typeof name === 'symbol' || name === 'then') return target[name];
        return name === 'getConstants' ? () => ({}) : nothing;
      },
    });
  const held = {};
  const find = (name, create) => (checkHas(name) ? (held[name] ??= create()) : null);
  globalThis.__turboModuleProxy = (name) => find(name, () => fill(answers[name]));
  globalThis.nativeModuleProxy = new Proxy(
    {},
    { get: (_, name) => globalThis.__turboModuleProxy(name) },
  );

  // Expo's modules.
  class EventEmitter {
    addListener() {
      return { remove: () => {} };
    }
    removeAllListeners() {}
  }
  class SharedObject extends EventEmitter {
    release() {}
  }
  const { files } = storage;
  class FileSystemPath extends SharedObject {
    constructor(uri) {
      super();
      this.uri = uri.replace(/\/$/, '');
    }
    validatePath() {}
    get exists() {
      return this.uri in files;
    }
    create() {
      files[this.uri] ??= '';
    }
    delete() {
      delete files[this.uri];
    }
  }
  class FileSystemFile extends FileSystemPath {
    write(text) {
      files[this.uri] = text;
    }
    async text() {
      return files[this.uri];
    }
    textSync() {
      return files[this.uri];
    }
  }
  class FileSystemDirectory extends FileSystemPath {
    listAsRecords() {
      return Object.keys(files)
        .filter((uri) => uri.startsWith(`${this.uri}/`))
        .map((uri) => ({ isDirectory: false, uri }));
    }
  }
  /** Its films are over as soon as they begin. A start without the content service's own welcome opens with one. */
  class VideoPlayer extends SharedObject {
    addListener(event, listener) {
      if (event === 'playToEnd') this.end = listener;
      return super.addListener(event, listener);
    }
    replace() {}
    replaceAsync() {}
    play() {
      later(() => this.end?.());
    }
    pause() {}
  }
  const undecided = always({ granted: false, status: 'undetermined', canAskAgain: true });
  const denied = always({ granted: false, status: 'denied', canAskAgain: false });
  const expoAnswers = {
    ExponentConstants: { manifest: '{}', executionEnvironment: 'bare' },
    ExpoApplication: { nativeApplicationVersion: '1.0.0', nativeBuildVersion: '1' },
    ExpoLocalization: {
      getLocales: () => [{ languageTag: 'es-MX', languageCode: 'es', regionCode: 'MX' }],
      getCalendars: () => [{ calendar: 'gregory', timeZone: 'America/Mexico_City' }],
    },
    ExpoFontLoader: { getLoadedFonts: () => [] },
    ExpoAsset: { downloadAsync: async (uri) => uri },
    ExpoCrypto: {
      getRandomValues: (array) => array.map(() => Math.random() * 256),
      randomUUID: () => String(Math.random()),
    },
    ExpoSecureStore: {
      getValueWithKeyAsync: async (key) => storage.secrets[key] ?? null,
      setValueWithKeyAsync: async (value, key) => void (storage.secrets[key] = value),
      deleteValueWithKeyAsync: async (key) => void delete storage.secrets[key],
    },
    FileSystem: {
      FileSystemFile,
      FileSystemDirectory,
      documentDirectory: 'file:///documents/',
      cacheDirectory: 'file:///caches/',
      info: (uri) => ({ exists: uri in files, isDirectory: false }),
    },
    ExpoVideo: { VideoPlayer },
    ExpoNotificationPermissionsModule: {
      getPermissionsAsync: undecided,
      requestPermissionsAsync: denied,
    },
    ExpoTrackingTransparency: { getPermissionsAsync: undecided, getAdvertisingId: () => '' },
    ExpoLocation: {
      getForegroundPermissionsAsync: undecided,
      requestForegroundPermissionsAsync: denied,
    },
  };
  globalThis.expo = {
    EventEmitter,
    NativeModule: EventEmitter,
    SharedObject,
    SharedRef: SharedObject,
    modules: new Proxy(
      {},
      { get: (_, name) => find(name, () => fill(expoAnswers[name], new EventEmitter())) },
    ),
    getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
  };

  const start = () =>
    later(() => {
      const registry = callable.AppRegistry?.() ?? globalThis.RN$AppRegistry;
      registry.runApplication('main', { rootTag: 11, initialProps: {}, fabric: true }, 1);
    });
  return { failures, roots, send, start };
};
