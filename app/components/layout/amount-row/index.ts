export { AmountRow } from './AmountRow';
