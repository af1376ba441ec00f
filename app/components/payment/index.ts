export { PaymentSection } from './PaymentSection';
export { useTerms } from './useTerms';
export { usePayment } from './usePayment';
