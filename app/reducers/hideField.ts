/** Keeps a secret readable for the reducer, but out of logs, JSON and copies of the action. */
export const hideField = <Action extends object>(action: Action, field: keyof Action): Action =>
  Object.defineProperty(action, field, { enumerable: false });
