import { type Attributes, externalServices } from '#/platform/external-services';

/** Names that Firebase keeps for itself: it drops such an event. */
const RESERVED: ReadonlyMap<string, string> = new Map([['error', 'app_error']]);
const MAX_NAME_LENGTH = 40;

/** Firebase takes letters, digits and underscores only. */
const toFirebaseName = (name: string): string =>
  RESERVED.get(name) ?? name.replace(/\W+/g, '_').slice(0, MAX_NAME_LENGTH);

/** Sends one event to the analytics service. It never fails. */
export const logFirebaseEvent = async (name: string, parameters: Attributes): Promise<void> => {
  try {
    externalServices.analytics.logEvent(toFirebaseName(name), parameters);
  } catch (error) {
    console.warn(`Can not register firebase event, due: ${String(error)}`);
  }
};
