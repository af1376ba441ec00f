import { zivAncillaryType } from '#/models/cart/ancillaryTypes';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';

import type { BookedLegUIModel } from './BookedLegUIModel';
import { hasEndedLongAgo } from './legProgress';
import type { PNRUIModel } from './PNRUIModel';
import { TJX } from './SegmentUIModel';

/** Whoever sets out at either end of the bridge walks south. */
const SOUTHBOUND_STARTS = ['TIJ', TJX];

/** The way over the bridge between San Diego and the airport of Tijuana, for one traveller. */
export interface BridgePass {
  paxFullName: string;
  qrCode: string;
  legCode: string;
  /** The traveller lands in Tijuana and walks north. */
  isExitingTijuana: boolean;
}

const isExiting = (legCode: string): boolean =>
  !SOUTHBOUND_STARTS.some((code) => legCode.startsWith(code));

const getBridgeItems = (traveler: BookedTraveler, legCode: string) =>
  traveler.ancillaries.items
    .toArray()
    .flatMap((item) =>
      'qrcode' in item &&
      item.getType() === zivAncillaryType &&
      item.quantity > 0 &&
      item.legCode === legCode
        ? [item]
        : [],
    );

const toPasses = (traveler: BookedTraveler, legCode: string): BridgePass[] =>
  getBridgeItems(traveler, legCode).flatMap(({ qrcode }) =>
    qrcode
      ? [
          {
            paxFullName: traveler.getTravelerName(),
            qrCode: qrcode,
            legCode,
            isExitingTijuana: isExiting(legCode),
          },
        ]
      : [],
  );

/** The passes that the travellers hold for a leg, if they are known. One that is paid for but has no code yet is none. */
export const generateZIVData = (
  travelers: Iterable<BookedTraveler> | undefined,
  legCode: string,
): BridgePass[] | null =>
  travelers ? [...travelers].flatMap((traveler) => toPasses(traveler, legCode)) : null;

export const getHasZIVAncillaryInCart = (
  travelers: Iterable<BookedTraveler> | undefined,
  legCode: string,
): boolean =>
  [...(travelers ?? [])].some((traveler) => getBridgeItems(traveler, legCode).length > 0);

/** Whether somebody walks over the bridge once they have landed: there the boarding pass is asked for again. */
export const crossesAfterLanding = (pnr: PNRUIModel, leg: BookedLegUIModel): boolean =>
  !hasEndedLongAgo(leg) &&
  generateZIVData(pnr.getCartForLeg(leg.legCode)?.getAllTravelers(), leg.legCode)?.some(
    ({ isExitingTijuana }) => isExitingTijuana,
  ) === true;
