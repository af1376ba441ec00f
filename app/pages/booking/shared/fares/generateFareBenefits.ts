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
  icons: readonly string[];
  benefits: readonly FareBenefit[];
}

const NO_ITEMS: readonly never[] = [];

/** The benefits of a premium fare depend on the cabins of the leg's flights. */
function findCabin(fareTypeBenefits: FareTypeBenefits, { segments, fareType }: FareWithSegments) {
  const fareBenefits = fareTypeBenefits[fareType];
  const altivaOneBenefits = fareTypeBenefits.FIRST_PO;
  if (!isAltivaFare(fareType)) return fareBenefits;
  if (hasAllAltivaOneSegments(segments)) return altivaOneBenefits;
  if (hasMixedAltivaOneSegments(segments)) {
    return hasMixedAltivaLightSegments(segments)
      ? altivaOneBenefits?.altivaLight
      : altivaOneBenefits?.mixedCabin;
  }
  if (hasAllAltivaLightSegments(segments)) return fareBenefits?.altivaLight;
  return hasMixedAltivaLightSegments(segments) ? fareBenefits?.mixedCabin : fareBenefits;
}

export function generateFareBenefits({
  fareTypeBenefits,
  ...fare
}: FareWithSegments & { fareTypeBenefits: FareTypeBenefits }): LegFareBenefits {
  const cabin: CabinBenefits | undefined = findCabin(fareTypeBenefits, fare);
  const icons = isFlexFare(fare.fareType) ? cabin?.flexibleIcons : cabin?.icons;
  return { icons: icons ?? NO_ITEMS, benefits: cabin?.benefits ?? NO_ITEMS };
}
