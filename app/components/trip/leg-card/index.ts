export { describeSeat } from './describeLeg';
export { LegFacts } from './LegFacts';
export { LegRoute } from './LegRoute';
export { LegTitle } from './LegTitle';
