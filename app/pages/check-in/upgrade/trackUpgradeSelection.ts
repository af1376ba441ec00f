import { sendISUpgradeEvents } from '#/analytics/cartEvents';
import type { CabinUpgradeAncillaryUIModel } from '#/models/cart/CabinUpgradeAncillaryUIModel';
import type { CartPNR } from '#/models/cart/CartPNR';
import { retrieveISEvents } from '#/store/api/personalizationActions';
import type { AppDispatch } from '#/store/asyncActions';

export const trackUpgradeSelection = (
  dispatch: AppDispatch,
  cart: CartPNR,
  selectedOffers: readonly CabinUpgradeAncillaryUIModel[],
): void =>
  sendISUpgradeEvents({
    segmentAncillaries: Object.fromEntries(
      selectedOffers.map(({ segmentCode, currency }) => [
        segmentCode ?? '',
        {
          ancillary: { type: 'UPG', currency },
          travelerNames: cart
            .getTravelerArray()
            .filter((traveler) => !traveler.isBookedInPremiumCabin(segmentCode))
            .map((traveler) => traveler.getTravelerName()),
        },
      ]),
    ),
    ISFunction: (event) => dispatch(retrieveISEvents(event)),
  });
