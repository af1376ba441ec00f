import { externalServices } from '#/platform/external-services';

import { EnvironmentNames, getCurrentEnvironment, isProduction } from './appConfig';
import { DeviceUtils } from './DeviceUtils';
import { isBookingFlow, isCheckinFlow, isManageBooking } from './flowTypes';
import { getFullStorySessionURL } from './fullStory';

const FLOW_FORM_TIMEOUT = 3000;
const CKI_FLOW_FORM_TIMEOUT = 6000;

type FormStatus = 'onFormDisplayed' | 'onFormClosed';

const STATUS_BY_EVENT: Readonly<Record<string, FormStatus>> = {
  onFormDisplayed: 'onFormDisplayed',
  onFormExternalUrlBlocked: 'onFormDisplayed',
  onFormClosed: 'onFormClosed',
  onFormDismissed: 'onFormClosed',
  onFormSubmitted: 'onFormClosed',
  onFormThankYouPrompt: 'onFormClosed',
  // iOS reports the same form a second time, under this name.
  ...(!DeviceUtils.isIOS && { onInterceptDisplayed: 'onFormDisplayed' }),
};

const TOKENS = {
  ios: process.env.EXPO_PUBLIC_SURVEY_IOS_TOKEN,
  android: process.env.EXPO_PUBLIC_SURVEY_ANDROID_TOKEN,
};

const FORM_IDS = {
  ios: { en: '5109', other: '5119' },
  android: { en: '5108', other: '5120' },
};

interface FlowRecord {
  language?: string;
  flowObject?: { name: string };
  itinerary?: string;
  travelers?: string;
  pathname?: string;
  pnr?: string;
  storefront?: string;
  lastPurchasecurrency?: string;
  formatpayment?: string;
  isBasicFareFamily?: boolean;
  isMadeUpsell?: boolean;
  lastPurchaseisAltiva?: boolean;
  revenue?: number;
  revenuewithouttax?: number;
}

const getEnvironmentLabel = () => {
  if (getCurrentEnvironment() === EnvironmentNames.BETA) return 'beta';
  return isProduction() ? 'prod' : 'dev';
};

const getFormType = (flow?: { name: string }) => {
  if (isCheckinFlow(flow)) return { formType: 'checkin', triggerBooking: false };
  if (isManageBooking(flow)) return { formType: 'manage', triggerBooking: false };
  if (isBookingFlow(flow)) return { formType: 'booking', triggerBooking: true };
  return undefined;
};

const setFlowParameters = async ({ flowObject, ...record }: FlowRecord) => {
  const form = getFormType(flowObject);
  if (!form) return;
  const fullstoryUrl = await getFullStorySessionURL();
  externalServices.feedbackForms.setCustomParameters({
    ...record,
    ...form,
    environment: getEnvironmentLabel(),
    fullstoryUrl,
  });
};

const listeners = new Set<(status: FormStatus) => void>();

export const Medallia = {
  initialize(): void {
    const { feedbackForms } = externalServices;
    feedbackForms.onFormEvent((name) => {
      const status = STATUS_BY_EVENT[name];
      if (status) for (const listener of [...listeners]) listener(status);
    });
    feedbackForms.initialize((DeviceUtils.isIOS ? TOKENS.ios : TOKENS.android) ?? '');
  },

  addFormListener(listener: (status: FormStatus) => void): { remove: () => void } {
    listeners.add(listener);
    return { remove: () => void listeners.delete(listener) };
  },

  async showAlwaysOnForm(language: string): Promise<boolean> {
    const ids = DeviceUtils.isIOS ? FORM_IDS.ios : FORM_IDS.android;
    const fullstoryUrl = await getFullStorySessionURL().catch(() => undefined);
    if (fullstoryUrl === undefined) return false;
    externalServices.feedbackForms.setCustomParameters({
      language,
      environment: getEnvironmentLabel(),
      fullstoryUrl,
    });
    return externalServices.feedbackForms.showForm(language === 'en' ? ids.en : ids.other);
  },

  /**
   * Reports a finished purchase to the survey service after a delay. The service decides whether a
   * form opens. Clear the returned timer to cancel this.
   */
  showFlowFormAfterTimeout(record: FlowRecord): ReturnType<typeof setTimeout> {
    const timeout = isCheckinFlow(record.flowObject) ? CKI_FLOW_FORM_TIMEOUT : FLOW_FORM_TIMEOUT;
    return setTimeout(() => void setFlowParameters(record).catch(() => undefined), timeout);
  },
};
