import { isSecret } from '#/models/forms/secretFields';

/** What an asynchronous action hands on to its plain actions: its data, without what it can do. */
export const pickDataFields = (action: object): Record<string, unknown> =>
  Object.fromEntries(
    Object.entries(action).filter(
      ([name, value]) =>
        typeof value !== 'function' &&
        !['type', 'asyncActions', 'asyncActionChain'].includes(name) &&
        !isSecret(name),
    ),
  );
