export { default, default as CheckinFooter } from './CheckinFooter.container';
