import { Platform } from 'react-native';

import { AppConfig, URLNames } from '#/config/appConfig';

import { clientSettings } from './clientSettings';
import { isRecord, readJson, sendRequest } from './http';
import { InteractionStudioEventNames } from './interactionStudioEvents';

export interface InteractionStudioEvent {
  action: string;
  /** Language and storefront, such as "es_MX". */
  locale: string;
  user: Record<string, unknown>;
  extraBody?: Record<string, unknown>;
  campaignStats?: {
    experienceId?: string;
    event?: string;
    control?: boolean;
    product?: unknown;
  };
}

export interface InteractionStudioResponse {
  campaignResponses?: {
    experienceId?: string;
    userGroup?: string;
    payload?: { promotions?: { attributes?: Record<string, { value?: string } | undefined> }[] };
  }[];
  data?: unknown[];
  error?: boolean;
}

const group = (() => {
  const environment = AppConfig.getEnvironment();
  if (['release', 'www', 'beta'].includes(environment)) return 'production';
  if (['qa', 'int', 'uat', 'rc', 'mex', 'lax'].includes(environment)) return 'test';
  return 'development';
})();
const SUFFIXES = { production: 'prd_norvane', test: 'qa_norvane', development: 'dev_norvane' };

export const OAUTH_SERVICE_URL = (): string =>
  `${AppConfig.getURL(URLNames.BASE_URL)}/api/v1/dalvira/api2/authevent/${SUFFIXES[group]}`;

export const HEADERS_IS = {
  'Content-Type': 'application/json',
  Authorization: `Basic ${clientSettings.personalization[group]}`,
};

const { LOGIN, REGISTRO, HOMEPAGE, VISTA_PROMOCION, CLICK_PROMOCION } = InteractionStudioEventNames;
const PROMOTION_EVENTS: readonly string[] = [VISTA_PROMOCION, CLICK_PROMOCION];

function getPageType(action: string): string | undefined {
  if (action === LOGIN || action === REGISTRO) return undefined;
  const event = PROMOTION_EVENTS.includes(action) ? HOMEPAGE : action;
  return event.includes('Vista ') ? event.slice(event.indexOf('Vista ') + 6) : event;
}

const createBody = ({ action, locale, user, extraBody, campaignStats }: InteractionStudioEvent) => {
  if (!action) throw new Error('An event without a text');
  const application = Platform.OS === 'android' ? 'Android' : 'IOS';
  const pageType = getPageType(action);
  return {
    flags: { noCampaigns: false },
    source: {
      channel: 'Server',
      application,
      locale,
      pageType: pageType && `App ${application} - ${pageType}`,
    },
    user,
    action: PROMOTION_EVENTS.includes(action) ? undefined : `App ${application} - ${action}`,
    ...extraBody,
    campaignStats: campaignStats && [
      {
        experienceId: campaignStats.experienceId,
        stat: campaignStats.event,
        control: campaignStats.control,
        catalog: { Product: campaignStats.product },
      },
    ],
  };
};

export const BODY_HOME = (event: InteractionStudioEvent): string =>
  JSON.stringify(createBody(event));

const sendEvent =
  (method: 'POST' | 'PUT') =>
  async (event: InteractionStudioEvent): Promise<InteractionStudioResponse> => {
    try {
      const body = createBody(event);
      const response = await sendRequest(OAUTH_SERVICE_URL(), {
        method,
        headers: HEADERS_IS,
        body,
      });
      if (!response.ok) return { data: [], error: true };
      const data = readJson(response);
      return isRecord(data) ? data : { data: [], error: false };
    } catch {
      return { data: [], error: true };
    }
  };

/** Reports what the user does. Never rejects: a failure resolves with {data: [], error: true}. */
export const postInteractionStudioEvents = sendEvent('POST');
export const putInteractionStudioEvents = sendEvent('PUT');
