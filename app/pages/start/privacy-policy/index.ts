export { default } from './PrivacyPolicy.container';
