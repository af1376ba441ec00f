export { focusOn } from './focusOn';
export { hasFocusLeft } from './hasFocusLeft';
