export { PaymentSection } from './PaymentSection';
export { usePayment } from './usePayment';
