/**
 * Makes a field non-enumerable: reducers can read it, but logs, JSON and copies of the action do
 * not include it.
 */
export const hideField = <Action extends object>(action: Action, field: keyof Action): Action =>
  Object.defineProperty(action, field, { enumerable: false });
