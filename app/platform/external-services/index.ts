/*
 * Offers the app's analytics, marketing, survey, recording and similar services as one object,
 * typed by interfaces that callers depend on. Most of its methods pass their name and arguments to
 * a recorder made for that service, and the recorders share the list in `recordedCalls`. Methods
 * that must answer resolve or return a fixed or locally derived value, mostly without leaving a
 * record. Marketing is built apart because its push switch has real state, kept in storage and
 * combined with the device's notification permission.
 */
import { getInstallationId } from '#/platform/device/installationId';
import { notifications } from '#/platform/notifications';
import { storage } from '#/platform/storage';

import { createRecorder } from './recordedCalls';

export { clearRecordedCalls, recordedCalls, type RecordedCall } from './recordedCalls';

// The app has no accounts with these services. Each default implementation responds at once, and
// records its calls for the developer page and for tests. To connect a real service, replace its
// entry in `externalServices`.

export type Attributes = Readonly<Record<string, unknown>>;

interface AppAnalytics {
  setCollectionEnabled(isEnabled: boolean): void;
  logEvent(name: string, parameters?: Attributes): void;
  setUserId(id: string | null): void;
  setUserProperties(properties: Readonly<Record<string, string | null>>): void;
}

interface AudienceTracker {
  setupTracker(configurationId: string, isDebug: boolean): Promise<void>;
  getSegments(): Promise<string[]>;
  trackPageView(name: string, attributes: Attributes, extra: Attributes): Promise<void>;
  fireEvent(name: string, attributes: Attributes): Promise<void>;
  trackTransaction(data: Attributes): Promise<void>;
  sendPrivacyRequest(kind: string, data: Attributes): void;
}

interface AppEvents {
  logEvent(name: string, parameters?: Attributes): void;
  logPurchase(amount: number, currency: string, parameters?: Attributes): void;
}

interface RatingSurvey {
  register(key: string, signature: string): Promise<boolean>;
  engage(name: string, data?: Attributes): void;
}

interface Marketing {
  getSystemToken(): Promise<string>;
  logSdkState(): void;
  setAttribute(name: string, value: string): void;
  clearAttribute(name: string): void;
  setContactKey(key: string): void;
  isPushEnabled(): Promise<boolean>;
  /** Resolves after the user has answered the device's permission prompt, if one appears. */
  enablePush(): Promise<void>;
  disablePush(): void;
}

interface FeedbackForms {
  initialize(token: string): void;
  setCustomParameters(parameters: Attributes): void;
  showForm(id: string): boolean;
  onFormEvent(listener: (name: string) => void): void;
}

interface SessionRecording {
  getCurrentSessionURL(): Promise<string>;
  event(name: string, properties: Attributes): void;
}

interface Fingerprinting {
  configure(organizationId: string, serverUrl: string): Promise<void>;
  profileRequest(sessionText: string): Promise<{ sessionId: string; status: number }>;
}

interface BotManager {
  configure(): void;
  getSensorData(): Promise<string>;
}

interface CrashReports {
  recordError(label: string, detail: string): void;
}

interface Experiments {
  createClient(sdkKey: string): void;
}

/**
 * A replacement for an entry must satisfy the whole interface of that entry, since callers reach
 * the services only through these types.
 */
interface ExternalServices {
  analytics: AppAnalytics;
  audience: AudienceTracker;
  appEvents: AppEvents;
  ratingSurvey: RatingSurvey;
  marketing: Marketing;
  feedbackForms: FeedbackForms;
  sessionRecording: SessionRecording;
  fingerprinting: Fingerprinting;
  botManager: BotManager;
  crashReports: CrashReports;
  experiments: Experiments;
}

/**
 * Holds 'on' or 'off'. Only 'off' has an effect when it is read, so a missing entry counts as on.
 */
const PUSH_ENABLED_KEY = 'push-switch';

/**
 * Besides recording, this keeps the user's push choice across restarts. The device permission
 * alone cannot express it, because the app can ask for the permission but does not withdraw it
 * here.
 */
const createRecordingMarketing = (): Marketing => {
  // `storePushSetting` does not wait for the write and swallows a failure, so a storage error
  // reaches neither `enablePush` nor `disablePush`.
  const record = createRecorder('marketing');
  const storePushSetting = (value: 'on' | 'off') =>
    void storage.setItem(PUSH_ENABLED_KEY, value).catch(() => undefined);
  return {
    getSystemToken: getInstallationId,
    logSdkState: () => record('logSdkState'),
    setAttribute: (name, value) => record('setAttribute', name, value),
    clearAttribute: (name) => record('clearAttribute', name),
    setContactKey: (key) => record('setContactKey', key),
    // Needs both the permission and a setting other than 'off'. With the permission granted and
    // nothing stored, null differs from 'off' and the result is true; a failed read also becomes
    // null and gives true. Without the permission the result is false and storage is not read.
    isPushEnabled: async () =>
      (await notifications.getPermission()) === 'granted' &&
      (await storage.getItem(PUSH_ENABLED_KEY).catch(() => null)) !== 'off',
    // The setting becomes 'on' before the user answers the prompt and stays so after a refusal.
    // `isPushEnabled` still returns false then, because it checks the permission too, and turns
    // true if the permission is granted later.
    enablePush: async () => {
      storePushSetting('on');
      record('enablePush');
      await notifications.requestPermission();
    },
    // Leaves the device permission as it is; the stored 'off' is what makes `isPushEnabled` return
    // false.
    disablePush: () => {
      storePushSetting('off');
      record('disablePush');
    },
  };
};

/**
 * Each recorder is bound to a service name, which is also the name to pass to `recordedCalls` as a
 * filter.
 */
const createRecordingServices = (): ExternalServices => {
  const analytics = createRecorder('analytics');
  const audience = createRecorder('audience');
  const appEvents = createRecorder('appEvents');
  const ratingSurvey = createRecorder('ratingSurvey');
  const feedbackForms = createRecorder('feedbackForms');
  const sessionRecording = createRecorder('sessionRecording');
  const fingerprinting = createRecorder('fingerprinting');
  const botManager = createRecorder('botManager');
  const crashReports = createRecorder('crashReports');
  const experiments = createRecorder('experiments');
  return {
    analytics: {
      setCollectionEnabled: (isEnabled) => analytics('setCollectionEnabled', isEnabled),
      // An omitted `parameters` is still recorded, as undefined: `logEvent('open')` gives the
      // arguments `['open', undefined]`. Tests that compare arguments must expect both entries.
      logEvent: (name, parameters) => analytics('logEvent', name, parameters),
      setUserId: (id) => analytics('setUserId', id),
      setUserProperties: (properties) => analytics('setUserProperties', properties),
    },
    audience: {
      // The body of an async arrow function runs at the call, so the record exists before the
      // returned promise is awaited.
      setupTracker: async (id, isDebug) => audience('setupTracker', id, isDebug),
      // Callers get an empty list of segments, and the query leaves no record.
      getSegments: async () => [],
      trackPageView: async (name, attributes, extra) =>
        audience('trackPageView', name, attributes, extra),
      fireEvent: async (name, attributes) => audience('fireEvent', name, attributes),
      trackTransaction: async (data) => audience('trackTransaction', data),
      sendPrivacyRequest: (kind, data) => audience('sendPrivacyRequest', kind, data),
    },
    appEvents: {
      logEvent: (name, parameters) => appEvents('logEvent', name, parameters),
      logPurchase: (amount, currency, parameters) =>
        appEvents('logPurchase', amount, currency, parameters),
    },
    ratingSurvey: {
      // Reports success without a record, so that callers go on to `engage`, which is recorded.
      register: async () => true,
      engage: (name, data) => ratingSurvey('engage', name, data),
    },
    marketing: createRecordingMarketing(),
    feedbackForms: {
      // Records that the call happened but leaves out the token. `botManager.configure` and
      // `experiments.createClient` likewise record no arguments.
      initialize: () => feedbackForms('initialize'),
      setCustomParameters: (parameters) => feedbackForms('setCustomParameters', parameters),
      showForm: (id) => {
        feedbackForms('showForm', id);
        // Tells the caller that no form has appeared, although the request is recorded.
        return false;
      },
      // Drops the listener, so no form event reaches it. Code must not wait for one after
      // `showForm`.
      onFormEvent: () => undefined,
    },
    sessionRecording: {
      getCurrentSessionURL: async () => '',
      event: (name, properties) => sessionRecording('event', name, properties),
    },
    fingerprinting: {
      configure: async (id, server) => fingerprinting('configure', id, server),
      // Takes the text after the last space as the session id: 'a b c' gives 'c', and a text
      // without spaces is returned whole. `split` yields at least one part here, so the fallback
      // only satisfies the type of `pop`.
      profileRequest: async (sessionText) => ({
        sessionId: sessionText.split(' ').pop() ?? '',
        status: 1,
      }),
    },
    botManager: {
      configure: () => botManager('configure'),
      getSensorData: async () => '',
    },
    crashReports: {
      recordError: (label, detail) => crashReports('recordError', label, detail),
    },
    experiments: { createClient: () => experiments('createClient') },
  };
};

/**
 * Access a service through this object at each call, as in
 * `externalServices.analytics.logEvent(…)`, because it may be replaced.
 */
export const externalServices: ExternalServices = createRecordingServices();
