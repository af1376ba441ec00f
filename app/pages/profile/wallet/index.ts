export { default } from './MyPaymentMethods';
