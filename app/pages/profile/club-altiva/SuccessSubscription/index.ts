export { default } from './SuccessSubscription';
