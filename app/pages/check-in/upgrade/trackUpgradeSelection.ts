import { sendISUpgradeEvents } from '#/analytics/cartEvents';
import type { CabinUpgradeAncillaryUIModel } from '#/models/cart/CabinUpgradeAncillaryUIModel';
import type { CartPNR } from '#/models/cart/CartPNR';
import { retrieveISEvents } from '#/store/api/personalizationActions';
import type { AppDispatch } from '#/store/asyncActions';

/** Tells the personalisation service who is about to sit at the front, flight by flight. */
export const trackUpgradeSelection = (
  dispatch: AppDispatch,
  cart: CartPNR,
  chosen: readonly CabinUpgradeAncillaryUIModel[],
): void =>
  sendISUpgradeEvents({
    segmentAncillaries: Object.fromEntries(
      chosen.map(({ segmentCode, currency }) => [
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
