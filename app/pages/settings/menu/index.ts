export { default } from './Settings.container';
