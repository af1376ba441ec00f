export { default } from './PaymentConfirmation';
