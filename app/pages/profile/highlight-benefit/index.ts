export { default } from './HighlightBenefitDetail';
