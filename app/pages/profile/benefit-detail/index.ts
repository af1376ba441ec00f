export { default } from './BenefitDetail';
