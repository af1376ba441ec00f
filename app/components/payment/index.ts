export { payableCart } from './payableCart';
export { PaymentSection } from './PaymentSection';
export { useTerms } from './Terms';
export { usePayment } from './usePayment';
