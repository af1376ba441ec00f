export { default } from './PaymentDetails';
