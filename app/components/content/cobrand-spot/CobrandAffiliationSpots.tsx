import { CobrandCard } from './CobrandCard';
import { type CobrandFlow, useCobrandSpot } from './useCobrandSpot';

interface CobrandAffiliationSpotsProps {
  componentId: string;
  flow: CobrandFlow;
}

/** Offers the airline's payment card after a purchase, to who has none yet. */
export const CobrandAffiliationSpots = ({ componentId, flow }: CobrandAffiliationSpotsProps) => {
  const spot = useCobrandSpot(flow);
  return spot && <CobrandCard {...{ componentId, spot }} />;
};
