import { type Attributes, externalServices } from '#/platform/external-services';

/** Firebase drops events with a reserved name. */
const NAME_BY_RESERVED_NAME: ReadonlyMap<string, string> = new Map([['error', 'app_error']]);
const MAX_NAME_LENGTH = 40;

/** Firebase allows only letters, digits and underscores. */
const toFirebaseName = (name: string): string =>
  NAME_BY_RESERVED_NAME.get(name) ?? name.replace(/\W+/g, '_').slice(0, MAX_NAME_LENGTH);

export const logFirebaseEvent = async (name: string, parameters: Attributes): Promise<void> => {
  try {
    externalServices.analytics.logEvent(toFirebaseName(name), parameters);
  } catch (error) {
    console.warn(`Can not register firebase event, due: ${String(error)}`);
  }
};
