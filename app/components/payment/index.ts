export { payableCart } from './payableCart';
export { PaymentSection } from './PaymentSection';
export { Terms } from './Terms';
export { usePayment } from './usePayment';
