export { LegOffers } from './LegOffers';
