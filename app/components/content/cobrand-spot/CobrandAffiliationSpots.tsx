import { CobrandCard } from './CobrandCard';
import { type CobrandFlow, useCobrandSpot } from './useCobrandSpot';

/** Offers the airline's payment card after a purchase, to who has none yet. */
export const CobrandAffiliationSpots = ({ flow }: { flow: CobrandFlow }) => {
  const spot = useCobrandSpot(flow);
  return spot && <CobrandCard spot={spot} />;
};
