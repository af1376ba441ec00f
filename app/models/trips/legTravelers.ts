import type { BookedTraveler } from '#/models/cart/BookedTraveler';

import type { BookedLegUIModel } from './BookedLegUIModel';
import type { PNRUIModel } from './PNRUIModel';
import type { Reservation } from './Reservation';

const getTravelers = (pnr: Reservation, legCode: string): BookedTraveler[] =>
  pnr.getCartForLeg(legCode)?.getAllTravelers().toArray() ?? [];

export const getSingleTravelerName = (pnr: Reservation, legCode: string): string => {
  const [traveler, ...others] = getTravelers(pnr, legCode);
  if (!traveler || others.length > 0) return '';
  return [traveler.firstName, traveler.lastName].filter(Boolean).join(' ');
};

export const getIsSkyPriority = (pnr: Reservation, legCode: string): boolean =>
  getTravelers(pnr, legCode).some(({ isSkyPriority }) => isSkyPriority);

export const getIfTravelerHasRemarkCode = (
  pnr: Reservation,
  legCode: string,
  ticketNumber: string,
  ssrCode: string,
): boolean | undefined =>
  getTravelers(pnr, legCode)
    .find((traveler) => traveler.ticketNumber === ticketNumber)
    ?.ssrRemarks?.ssrCodes?.includes(ssrCode);

export const getInelegibleReasons = (
  travelers: Iterable<Pick<BookedTraveler, 'ineligibleReasons'>>,
): string =>
  [...new Set([...travelers].flatMap(({ ineligibleReasons }) => ineligibleReasons ?? []))].join(
    '|',
  );

const TRAVEL_DOCUMENT_REMARK = 'ADOC';

export const getDocumentCheck = (
  pnr: PNRUIModel,
  legCode: string,
  isRequired: boolean,
): 'missing' | 'verified' | undefined => {
  const codes = pnr.getSsrCodes(getTravelers(pnr, legCode));
  const isToUsa = pnr.getCartForLeg(legCode)?.isContactTracingUSA;
  if (!isRequired || !isToUsa || codes.length === 0) return undefined;
  return codes.every((travelerCodes) => travelerCodes.includes(TRAVEL_DOCUMENT_REMARK))
    ? 'verified'
    : 'missing';
};

export const getAddPromotionImpressionData = (pnr: PNRUIModel, leg: BookedLegUIModel) => {
  const travelers = pnr.carts.getAllCarts()[0]?.travelerInfo.toArray() ?? [];
  const documents = travelers.flatMap(({ ancillaries }) =>
    ancillaries.items.toArray().flatMap((item) => ('emd' in item && item.emd ? [item.emd] : [])),
  );
  return {
    pnr: pnr.pnrCode,
    route: `${leg.departureAirportCode} - ${leg.arrivalAirportCode}`,
    emd: documents.join('|'),
    ffCorporateProgram: travelers.at(-1)?.frequentFlyerNumber ?? '',
    corporateRecognition: pnr.corporateRecognition,
    clid: pnr.clid,
  };
};
