export { default } from './LanguageSelection.container';
