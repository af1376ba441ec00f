import { isAltivaFare, isFlexFare } from '#/models/booking/brandedFares';
import {
  hasAllAltivaLightSegments,
  hasAllAltivaOneSegments,
  hasMixedAltivaLightSegments,
  hasMixedAltivaOneSegments,
} from '#/models/booking/cabins';
import type { CabinBenefits, FareBenefit } from '#/services/content/fareBenefits';
import type { FareTypeBenefits } from '#/services/content/fareTypeBenefits';

import type { FareWithSegments } from './fareTitles';

interface LegFareBenefits {
  /** The addresses of the pictures that tell them in short. */
  icons: readonly string[];
  benefits: readonly FareBenefit[];
}

const NONE: readonly never[] = [];

/** A premium fare offers what the cabins of its flights have. */
function findCabin(fareTypeBenefits: FareTypeBenefits, { segments, fareType }: FareWithSegments) {
  const own = fareTypeBenefits[fareType];
  const one = fareTypeBenefits.FIRST_PO;
  if (!isAltivaFare(fareType)) return own;
  if (hasAllAltivaOneSegments(segments)) return one;
  if (hasMixedAltivaOneSegments(segments)) {
    return hasMixedAltivaLightSegments(segments) ? one?.altivaLight : one?.mixedCabin;
  }
  if (hasAllAltivaLightSegments(segments)) return own?.altivaLight;
  return hasMixedAltivaLightSegments(segments) ? own?.mixedCabin : own;
}

/** What a fare offers on a leg. */
export function generateFareBenefits({
  fareTypeBenefits,
  ...fare
}: FareWithSegments & { fareTypeBenefits: FareTypeBenefits }): LegFareBenefits {
  const cabin: CabinBenefits | undefined = findCabin(fareTypeBenefits, fare);
  const icons = isFlexFare(fare.fareType) ? cabin?.flexibleIcons : cabin?.icons;
  return { icons: icons ?? NONE, benefits: cabin?.benefits ?? NONE };
}
