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
  isLink: boolean;
  /** The details describe the cabin of each flight instead of the benefit. */
  showsCabins: boolean;
  hasMixedCabins: boolean;
}

export function getBenefitDisplay(
  { isAltivaOne, isAltivaLight }: Pick<FareBenefit, 'isAltivaOne' | 'isAltivaLight'>,
  leg: LegCabins,
): BenefitDisplay {
  const hasMixedAltivaOne = leg.hasMixedAltivaOneSegments();
  const hasMixedAltivaLight = leg.hasMixedAltivaLightSegments();
  const isAltivaOneFareWithLight =
    leg.hasFareAltivaOne() && hasMixedAltivaLight && !hasMixedAltivaOne;
  const isAltivaOneOnSomeFlights =
    isAltivaOne && !isAltivaOneFareWithLight && !leg.hasAllAltivaOneSegments();
  const isAltivaLightOnSeveralFlights =
    (leg.segments?.collection.length ?? 0) > 1 &&
    (hasMixedAltivaLight || leg.hasAllAltivaLightSegments()) &&
    !hasMixedAltivaOne &&
    !isAltivaOneFareWithLight;
  const isLink = isAltivaOneOnSomeFlights || isAltivaLight;
  return {
    isLink,
    showsCabins: isLink && (isAltivaOneOnSomeFlights || isAltivaLightOnSeveralFlights),
    hasMixedCabins: isAltivaOneOnSomeFlights && (hasMixedAltivaLight || !isAltivaLight),
  };
}
