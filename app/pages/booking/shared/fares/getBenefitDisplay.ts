import type { Leg } from '#/models/booking/Leg';
import type { FareBenefit } from '#/services/content/fareBenefits';

type LegCabins = Pick<
  Leg,
  | 'segments'
  | 'hasFareAltivaOne'
  | 'hasAllAltivaOneSegments'
  | 'hasMixedAltivaOneSegments'
  | 'hasAllAltivaLightSegments'
  | 'hasMixedAltivaLightSegments'
>;

interface BenefitDisplay {
  /** The words of the benefit lead to more about it. */
  isLink: boolean;
  /** That is the cabin of each flight, in place of the benefit's own words. */
  showsCabins: boolean;
  /** What stands below its name is that the cabins differ. */
  hasMixedCabins: boolean;
}

/** Benefits of a cabin hold only on the flights that have it: what is told of one depends on the leg. */
export function getBenefitDisplay(
  { isAltivaOne, isAltivaLight }: Pick<FareBenefit, 'isAltivaOne' | 'isAltivaLight'>,
  leg: LegCabins,
): BenefitDisplay {
  const isMixedOne = leg.hasMixedAltivaOneSegments();
  const isMixedLight = leg.hasMixedAltivaLightSegments();
  const isOneFareWithLight = leg.hasFareAltivaOne() && isMixedLight && !isMixedOne;
  const isOneOnSome = isAltivaOne && !isOneFareWithLight && !leg.hasAllAltivaOneSegments();
  const isLightOfSeveral =
    (leg.segments?.collection.length ?? 0) > 1 &&
    (isMixedLight || leg.hasAllAltivaLightSegments()) &&
    !isMixedOne &&
    !isOneFareWithLight;
  const isLink = isOneOnSome || isAltivaLight;
  return {
    isLink,
    showsCabins: isLink && (isOneOnSome || isLightOfSeveral),
    hasMixedCabins: isOneOnSome && (isMixedLight || !isAltivaLight),
  };
}
