// The native side of a phone, reduced to what the app needs to run. It starts before the app's
// code, in the same realm. Methods that are missing in `answers` return a promise of null.
globalThis.startNativeSide = ({ platform, storage, checkHas, request, engine }) => {
  const isIOS = platform === 'ios';
  const window = { width: 390, height: 844, scale: 3, fontScale: 1 };
  const failures = [];
  const callable = {};

  const runGuarded = (work, ...args) => {
    try {
      work(...args);
    } catch (error) {
      failures.push(String(error?.stack ?? error));
    }
  };
  const runLater = (work, ...args) => engine.setTimeout(() => runGuarded(work, ...args), 0);
  const emit = (name, ...payload) =>
    runLater(() => callable.RCTDeviceEventEmitter().emit(name, ...payload));
  const resolveWith = (value) => async () => value;
  const callBackWith = (value) => (done) => runLater(done, value);

  // The JavaScript engine, and the globals that React Native adds to it.
  Object.assign(globalThis, engine, {
    global: globalThis,
    HermesInternal: { hasPromise: () => true, getRuntimeProperties: () => ({}) },
    RN$Bridgeless: true,
    RN$registerCallableModule: (name, find) => (callable[name] = find),
    RN$notifyOfFatalException: () => {},
    __nativeComponentRegistry__hasComponent: () => true,
    nativePerformanceNow: engine.now,
    nativeLoggingHook: () => {},
    requestAnimationFrame: (work) => engine.setTimeout(() => runGuarded(work, engine.now()), 16),
    cancelAnimationFrame: engine.clearTimeout,
    nativeRuntimeScheduler: {
      unstable_scheduleCallback: (_priority, work) => {
        const task = { work };
        const run = () => {
          const next = task.work?.(false);
          task.work = next;
          if (typeof next === 'function') runLater(run);
        };
        runLater(run);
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

  // All views fill the window, because the tests find them by name, not by position.
  const roots = new Map();
  const laidOut = new Set();
  const frame = { x: 0, y: 0, width: window.width, height: window.height };
  const box = [0, 0, frame.width, frame.height];
  let handleEvent = () => {};
  const send = (node, type, payload) =>
    runGuarded(() => handleEvent(node.handle, type, { target: node.tag, ...payload }));
  const sendLayoutEvents = (node) => {
    node.children.forEach(sendLayoutEvents);
    if (laidOut.has(node.tag)) return;
    laidOut.add(node.tag);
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
  const measure = (_node, done) => runLater(done, ...box, 0, 0);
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
      runLater(() => roots.get(root) === children && children.forEach(sendLayoutEvents));
    },
    registerEventHandler: (handler) => (handleEvent = handler),
    measure,
    measureInWindow: measure,
    measureLayout: (_node, _relative, _onFail, done) => runLater(done, ...box),
    getBoundingClientRect: () => box,
    configureNextLayoutAnimation: (_config, done) => runLater(done),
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

  // Modules of React Native.
  const blobs = new Map();
  const sendRequest = (id, { method, url, headers, data, responseType }) =>
    request(
      { method, url, headers, body: data?.string },
      (problem, status, responseHeaders, text) => {
        if (problem) return void emit('didCompleteNetworkResponse', [id, problem, false]);
        emit('didReceiveNetworkResponse', [id, status, { ...responseHeaders }, url]);
        const blobId = `answer-${id}`;
        if (responseType === 'blob') blobs.set(blobId, text);
        const type = responseHeaders['content-type'];
        const blob = { blobId, offset: 0, size: text.length, type };
        emit('didReceiveNetworkData', [id, responseType === 'blob' ? blob : text]);
        emit('didCompleteNetworkResponse', [id, null, false]);
      },
    );
  let lastRequest = 0;
  const reactNativeModules = {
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
      getCurrentAppState: callBackWith({ app_state: 'active' }),
    },
    SourceCode: { getConstants: () => ({ scriptURL: 'file:///main.jsbundle' }) },
    StatusBarManager: {
      getConstants: () => ({ HEIGHT: 47 }),
      getHeight: callBackWith({ height: 47 }),
    },
    Appearance: { getColorScheme: () => 'light' },
    AccessibilityInfo: { isReduceMotionEnabled: callBackWith(true) },
    AccessibilityManager: { getCurrentReduceMotionState: callBackWith(true) },
    ExceptionsManager: { reportException: ({ message }) => failures.push(message) },
    Networking: {
      sendRequest: isIOS
        ? (query, done) => {
            done((lastRequest += 1));
            sendRequest(lastRequest, query);
          }
        : (method, url, id, headers, data, responseType) =>
            sendRequest(id, {
              method,
              url,
              headers: Object.fromEntries(headers),
              data,
              responseType,
            }),
    },
    FileReaderModule: { readAsText: async ({ blobId }) => blobs.get(blobId) },
    NativeMicrotasksCxx: { queueMicrotask: (work) => void Promise.resolve().then(work) },
    NativeIdleCallbacksCxx: {
      requestIdleCallback: (work) => runLater(work, { didTimeout: false, timeRemaining: () => 20 }),
      cancelIdleCallback: engine.clearTimeout,
    },
    NativeAnimatedModule: {
      startAnimatingNode: (_id, _node, { toValue }, done) =>
        runLater(done, { finished: true, value: toValue ?? 0 }),
      getValue: (_tag, done) => runLater(done, 0),
    },
    RNCAsyncStorage: {
      multiGet: (keys, done) =>
        runLater(
          done,
          null,
          [...keys].map((key) => [key, storage.entries[key] ?? null]),
        ),
      multiSet: (pairs, done) => {
        Object.assign(storage.entries, Object.fromEntries(pairs));
        runLater(done, null);
      },
      multiRemove: (keys, done) => {
        for (const key of keys) delete storage.entries[key];
        runLater(done, null);
      },
      getAllKeys: (done) => runLater(done, null, Object.keys(storage.entries)),
    },
    RNCNetInfo: { getCurrentState: resolveWith({ type: 'wifi', isConnected: true }) },
    RNCSafeAreaContext: { getConstants: () => ({}) },
  };
  const resolveNull = () => Promise.resolve(null);
  const createModule = (implementation, target = {}) =>
    new Proxy(target, {
      get: (_, name) => {
        if (implementation && name in implementation) return implementation[name];
        if (name in target || typeof name === 'symbol' || name === 'then') return target[name];
        return name === 'getConstants' ? () => ({}) : resolveNull;
      },
    });
  const createdModules = {};
  const findModule = (name, create) =>
    checkHas(name) ? (createdModules[name] ??= create()) : null;
  globalThis.__turboModuleProxy = (name) =>
    findModule(name, () => createModule(reactNativeModules[name]));
  globalThis.nativeModuleProxy = new Proxy(
    {},
    { get: (_, name) => globalThis.__turboModuleProxy(name) },
  );

  // Modules of Expo.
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
  /**
   * A video ends as soon as it begins. Without a welcome screen from the content service, the app
   * starts with a video.
   */
  class VideoPlayer extends SharedObject {
    addListener(event, listener) {
      if (event === 'playToEnd') this.end = listener;
      return super.addListener(event, listener);
    }
    replace() {}
    replaceAsync() {}
    play() {
      runLater(() => this.end?.());
    }
    pause() {}
  }
  const undecided = resolveWith({ granted: false, status: 'undetermined', canAskAgain: true });
  const denied = resolveWith({ granted: false, status: 'denied', canAskAgain: false });
  const expoModules = {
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
      {
        get: (_, name) =>
          findModule(name, () => createModule(expoModules[name], new EventEmitter())),
      },
    ),
    getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
  };

  const start = () =>
    runLater(() => {
      const registry = callable.AppRegistry?.() ?? globalThis.RN$AppRegistry;
      registry.runApplication('main', { rootTag: 11, initialProps: {}, fabric: true }, 1);
    });
  return { failures, roots, send, start };
};
