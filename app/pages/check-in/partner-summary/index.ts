export { default } from './PartnerSummary';
