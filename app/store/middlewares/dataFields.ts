/** Fields of requests that belong to the request alone. No reducer and no report ever sees them. */
const SECRET_FIELDS = new Set(['password', 'token', 'userToken', 'ffToken', 'cvc', 'securityCode']);

/** What an asynchronous action hands on to its plain actions: its data, without what it can do. */
export const dataFields = (action: object): Record<string, unknown> =>
  Object.fromEntries(
    Object.entries(action).filter(
      ([name, value]) =>
        typeof value !== 'function' &&
        !['type', 'asyncActions', 'asyncActionChain'].includes(name) &&
        !SECRET_FIELDS.has(name),
    ),
  );
