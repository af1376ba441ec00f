export { default } from './LoyaltyDetails';
