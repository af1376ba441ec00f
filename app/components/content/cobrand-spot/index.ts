export { CobrandAffiliationSpots } from './CobrandAffiliationSpots';
export { CobrandCard } from './CobrandCard';
export { FloatingCobrandCard } from './FloatingCobrandCard';
export { useCobrandSpot } from './useCobrandSpot';
