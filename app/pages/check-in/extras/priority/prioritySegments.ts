import {
  describeFlight,
  type PriorityBoardingSegment,
} from '#/components/extras/priority-boarding';
import type { CurrencyValue } from '#/models/base/CurrencyValueUIModel';
import { ancillaryTypes } from '#/models/cart/ancillaryTypes';
import type { AncillaryUIModel } from '#/models/cart/AncillaryUIModel';
import type { BaseTraveler } from '#/models/cart/BaseTraveler';
import type { CartPNR } from '#/models/cart/CartPNR';
import { MANAGE_STATUS } from '#/models/trips/manageStatus';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';

export const { PRI } = ancillaryTypes;

const getPrice = (product: AncillaryUIModel, segmentCode: string): CurrencyValue | undefined => {
  const prices = (product.currencyPerSegmentArray ?? []) as readonly {
    segmentCode?: string;
    currency?: CurrencyValue;
  }[];
  return prices.find((price) => price.segmentCode === segmentCode)?.currency;
};

/** A flight that got another number after it was paid for is still the same. */
const isSameFlight = (code: string, other?: string | null): boolean =>
  code.slice(0, -'_0000'.length) === other?.slice(0, -'_0000'.length);

/** The seats that come with it: in front, and with more room for the legs. */
const SEATS_WITH_IT: readonly string[] = ['FIRST_UPGRADE', 'DAZAVI_UPGRADE'];

const hasSeatWithIt =
  (segmentCode: string) =>
  (traveler: BaseTraveler): boolean => {
    const seat = traveler.getSegmentChoice(segmentCode)?.seat;
    return (
      traveler.travelsUpFront(segmentCode) ||
      traveler
        .getUnpaidCabinUpgradeAncillaries()
        .some((upgrade) => upgrade.segmentCode === segmentCode) ||
      Boolean(
        seat && 'seatUpgradeType' in seat && SEATS_WITH_IT.includes(seat.seatUpgradeType ?? ''),
      )
    );
  };

/** The flights that can still be changed, and how priority boarding stands on each. */
export const listPrioritySegments = (
  cart: CartPNR,
  pnr: PNRUIModel,
  product: AncillaryUIModel,
): PriorityBoardingSegment[] => {
  const travelers = cart.getTravelerArray();
  const held = travelers
    .flatMap((traveler) => traveler.ancillaries.extras())
    .filter((item) => item.getType() === PRI);
  return pnr
    .getAllLegs()
    .filter(({ manageStatus }) => manageStatus === MANAGE_STATUS.OPEN)
    .flatMap(({ segments }) => segments.filter((segment) => !segment.isTJXSegment()))
    .map((segment) => {
      const { segmentCode = '', fareFamily = '' } = segment;
      const ofSegment = held.filter((item) => isSameFlight(segmentCode, item.segmentCode));
      return describeFlight(segment, {
        fareFamily,
        isCheck: ofSegment.some(({ isPaid, quantity }) => !isPaid && quantity > 0),
        isPaid: ofSegment.some(({ isPaid }) => isPaid),
        price: getPrice(product, segmentCode),
        comesWithSeats: travelers.every(hasSeatWithIt(segmentCode)),
      });
    });
};
