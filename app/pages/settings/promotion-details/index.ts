export { default } from './PromotionDetails';
