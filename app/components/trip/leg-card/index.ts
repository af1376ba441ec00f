export { LegFacts } from './LegFacts';
export { LegRoute } from './LegRoute';
