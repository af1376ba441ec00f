export { CobrandAffiliationSpots } from './CobrandAffiliationSpots';
