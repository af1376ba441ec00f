const NON_HOISTED_STATICS = new Set([
  'arguments',
  'caller',
  'compare',
  'contextType',
  'defaultProps',
  'displayName',
  'getDerivedStateFromError',
  'getDerivedStateFromProps',
  'length',
  'name',
  'propTypes',
  'prototype',
  'render',
  'type',
]);

const isObjectOrFunction = (value: unknown): value is object =>
  (typeof value === 'object' && value !== null) || typeof value === 'function';

/**
 * Copies the static properties of a screen (title, buttons, style) to the component that wraps it,
 * including inherited ones. Getters stay getters, so that a title follows the app's language.
 */
export const hoistStatics = <Target extends object>(target: Target, source: object): Target => {
  const parent: unknown = Object.getPrototypeOf(source);
  if (isObjectOrFunction(parent) && parent !== Function.prototype && parent !== Object.prototype) {
    hoistStatics(target, parent);
  }
  for (const [name, descriptor] of Object.entries(Object.getOwnPropertyDescriptors(source))) {
    if (!NON_HOISTED_STATICS.has(name)) Object.defineProperty(target, name, descriptor);
  }
  return target;
};
