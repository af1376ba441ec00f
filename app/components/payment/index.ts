export { PaymentSection } from './PaymentSection';
export { useTerms } from './Terms';
export { usePayment } from './usePayment';
