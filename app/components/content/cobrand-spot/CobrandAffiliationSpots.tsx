import { CobrandCard } from './CobrandCard';
import { type CobrandFlow, useCobrandSpot } from './useCobrandSpot';

/** Offers the co-branded credit card after a purchase, unless the member has one. */
export const CobrandAffiliationSpots = ({ flow }: { flow: CobrandFlow }) => {
  const spot = useCobrandSpot(flow);
  return spot && <CobrandCard spot={spot} />;
};
