export { payableCart } from './payableCart';
export { PaymentSection } from './PaymentSection';
export { usePayment } from './usePayment';
export { useTerms } from './useTerms';
