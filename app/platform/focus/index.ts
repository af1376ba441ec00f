/** Leads the keyboard, and who listens to the screen, to something that has just come. */
export { focusOn } from './focusOn';
export { hasFocusLeft } from './hasFocusLeft';
