import {
  toPriorityBoardingSegment,
  type PriorityBoardingSegment,
} from '#/components/extras/priority-boarding';
import { ancillaryTypes } from '#/models/cart/ancillaryTypes';
import type { AncillaryUIModel } from '#/models/cart/AncillaryUIModel';
import type { BaseTraveler } from '#/models/cart/BaseTraveler';
import type { CartPNR } from '#/models/cart/CartPNR';
import { includesPriority } from '#/models/cart/tripAncillaryRules';
import { MANAGE_STATUS } from '#/models/trips/manageStatus';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { isSameFlight } from '#/models/trips/segmentCode';

export const { PRI } = ancillaryTypes;

export const listPrioritySegments = (
  cart: CartPNR,
  pnr: PNRUIModel,
  product: AncillaryUIModel,
): PriorityBoardingSegment[] => {
  const travelers = cart.getTravelerArray();
  return pnr
    .getAllLegs()
    .filter(({ manageStatus }) => manageStatus === MANAGE_STATUS.OPEN)
    .flatMap(({ segments }) => segments.filter((segment) => !segment.isTJXSegment()))
    .map((segment) => {
      const { segmentCode = '', fareFamily = '' } = segment;
      const getPriorityItems = ({ ancillaries }: BaseTraveler) =>
        ancillaries
          .getTravelerAncillaries()
          .filter((item) => item.getType() === PRI && isSameFlight(segmentCode, item.segmentCode));
      return toPriorityBoardingSegment(segment, {
        fareFamily,
        isPaid: travelers.flatMap(getPriorityItems).some(({ isPaid }) => isPaid),
        price: product.getSegmentCurrency(segmentCode),
        inCart: travelers
          .filter((traveler) => !includesPriority(traveler, segment))
          .map((traveler) =>
            getPriorityItems(traveler).some(({ isPaid, quantity }) => !isPaid && quantity > 0),
          ),
      });
    });
};
