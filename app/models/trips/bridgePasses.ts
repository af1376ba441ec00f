import { zivAncillaryType } from '#/models/cart/ancillaryTypes';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';

import type { BookedLegUIModel } from './BookedLegUIModel';
import { hasEndedLongAgo } from './legProgress';
import type { PNRUIModel } from './PNRUIModel';
import { TJX } from './SegmentUIModel';

/** A leg that starts at one of these terminals crosses the border bridge to the south. */
const SOUTHBOUND_STARTS = ['TIJ', TJX];

export interface BridgePass {
  paxFullName: string;
  qrCode: string;
  legCode: string;
  /** True if the traveler lands in Tijuana and then walks north. */
  isExitingTijuana: boolean;
}

export const getDirectionKey = ({ isExitingTijuana }: BridgePass) =>
  isExitingTijuana
    ? 'NATIVE_ZIV_BOARDING_PASS_QR_NORTHBOUND'
    : 'NATIVE_ZIV_BOARDING_PASS_QR_SOUTHBOUND';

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

/**
 * Returns the bridge passes for a leg, or null if the travelers are unknown. A paid pass without a
 * QR code is left out.
 */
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

/**
 * True if a traveler crosses the bridge after landing. The boarding pass is checked there again.
 */
export const crossesAfterLanding = (pnr: PNRUIModel, leg: BookedLegUIModel): boolean =>
  !hasEndedLongAgo(leg) &&
  generateZIVData(pnr.getCartForLeg(leg.legCode)?.getAllTravelers(), leg.legCode)?.some(
    ({ isExitingTijuana }) => isExitingTijuana,
  ) === true;
