import { isSecret } from '#/models/forms/secretFields';

/**
 * Returns the fields that the START, SUCCESS and FAIL actions of a request carry: no functions and
 * no secrets.
 */
export const pickDataFields = (action: object): Record<string, unknown> =>
  Object.fromEntries(
    Object.entries(action).filter(
      ([name, value]) =>
        typeof value !== 'function' &&
        !['type', 'asyncActions', 'asyncActionChain'].includes(name) &&
        !isSecret(name),
    ),
  );
