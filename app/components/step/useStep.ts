import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { usePreloadScreens } from '#/components/page/usePreloadScreens';
import { isManageBooking } from '#/config/flowTypes';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { LegStepProps } from '#/flows/engine/FlowPassProps';
import type { ReachedStep, StepName } from '#/flows/tracking/flowTracking';
import { suppressErrorOverlayWhenClosed } from '#/flows/engine/cancelUnlessVisible';
import { getStepCart, setStepCart, saveStepCart } from '#/flows/stepCart';
import type { MoneyAndPoints } from '#/models/base/money';
import type { CartPNR } from '#/models/cart/CartPNR';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import {
  getLegUIModelByPNRCodeAndLegCode,
  getPNRUIModelByPNRCode,
} from '#/store/api/reservationSelectors';
import type { SeatedTraveler } from '#/reducers/seatmap/cart';
import { type Incident, IncidentCodes } from '#/services/incidents';
import { type AppDispatch, isFailure, type RootState } from '#/store/asyncActions';
import { isBookedTraveler } from '#/store/seatmapSelectors';
import { suppressErrorOverlay } from '#/store/suppressErrorOverlay';

import { type StepSaver, type StepScreenProps, useStepSaver } from './useStepSaver';
import { useStepCloseButton } from './stepTopBar';
import { usePreloadNextSteps } from './usePreloadNextSteps';
import { useTrackStep } from './useTrackStep';
import { useLostCartWarning } from './useLostCartWarning';

const CART_SCREENS = [ScreenNames.SHOPPING_CART] as const;

export interface StepOptions {
  /** The step's name in analytics: "seat" becomes "seat-cki" in check-in. Nothing is reported of one without. */
  name?: StepName;
  /** What the step's event says in place of that name. A step with null sends none. */
  event?: ReachedStep | null;
  /** Its saves settle who checks in. */
  selectsPassengers?: boolean;
  /** Nothing was changed yet: whoever leaves is asked nothing. */
  isPristine?: boolean;
  /** The last step before the end: its cross closes every window, also those below. */
  closesAllModals?: boolean;
}

/** What a step on a leg of a reservation receives. */
type LegStepScreenProps = StepScreenProps & LegStepProps;

/** What a step works on. */
export interface StepTrip {
  pnr: PNRUIModel;
  leg: BookedLegUIModel;
  /** Of the whole reservation in manage booking, of the leg in check-in. */
  cart: CartPNR;
}

/** What every step can tell of its cart. */
export interface CartOverview {
  /** What is to be paid; `seated` are travellers whose seats are being chosen. */
  getAmountDue: (seated?: readonly SeatedTraveler[]) => MoneyAndPoints;
  /** Opens all that is in the cart. */
  openSummary: (isSelectingSeats?: boolean) => unknown;
}

export interface StepControl extends StepSaver<CartPNR>, CartOverview {
  props: LegStepScreenProps;
  /** Missing until the store holds the reservation, the leg and the cart. */
  trip?: StepTrip;
  /** What the store no longer holds. Another phone or the airline may have changed the flights of the trip. */
  missing?: 'TRIP' | 'LEG';
  isManageBooking: boolean;
  /** Shows a changed cart before it is saved. */
  updateLocalCart: (cart: CartPNR) => void;
  /** Leaves the flow without a question. */
  exitFlow: () => void;
}

const isTripOutdated = ({ code }: Incident): boolean =>
  code === IncidentCodes.CART_EXPIRATION_ERROR;

const getCartAmountDue = (cart?: CartPNR): MoneyAndPoints => ({
  money: cart?.getAmountDue() ?? 0,
  currencyCode: cart?.getCartCurrencyCode(),
  points: cart?.getTotalShoppingCartPoints() ?? 0,
});

/** Everything that a step of check-in or manage booking has in common with the others. `Step` draws it. */
export const useStep = (props: LegStepScreenProps, options: StepOptions): StepControl => {
  const { componentId, flowObject, pnrCode, legCode, isModal } = props;
  const { selectsPassengers } = options;
  const dispatch = useDispatch<AppDispatch>();
  const pnr = useSelector((state: RootState) => getPNRUIModelByPNRCode(state, pnrCode));
  const leg = useSelector((state: RootState) =>
    getLegUIModelByPNRCodeAndLegCode(state, pnrCode, legCode),
  );
  const cart = useSelector((state: RootState) => getStepCart(state, props));
  // Somebody has changed the trip on another phone, and the airline takes no cart of before.
  const [isOutdated, setOutdated] = useState(false);
  const trip = pnr && leg && cart && !isOutdated ? { pnr, leg, cart } : undefined;
  // What whoever has left was about to choose is given up.
  const send = suppressErrorOverlay(
    suppressErrorOverlayWhenClosed(dispatch, componentId),
    isTripOutdated,
  );
  const saving = useStepSaver(props, {
    cartId: cart?.id,
    defaultSend: async (changed: CartPNR) => {
      const saved = await send(saveStepCart({ ...props, cart: changed, selectsPassengers }));
      if (isFailure(saved)) setOutdated(isTripOutdated(saved.incident));
      return saved;
    },
    getSeats: ({ travelerInfo }) => travelerInfo.toArray().flatMap((traveler) => traveler.seats()),
  });
  useStepCloseButton(props, options);
  usePreloadNextSteps(props);
  usePreloadScreens(CART_SCREENS);
  useTrackStep(props, options, trip);
  useLostCartWarning(pnrCode, trip?.cart);

  return {
    ...saving,
    props,
    trip,
    missing: leg ? undefined : pnr ? 'LEG' : 'TRIP',
    isManageBooking: isManageBooking(flowObject),
    getAmountDue: (seated) =>
      getCartAmountDue(seated ? cart?.copySeatsFrom(seated.filter(isBookedTraveler)) : cart),
    openSummary: (isSelectingSeats) =>
      cart &&
      NavigationService.showOverlay({
        screen: ScreenNames.SHOPPING_CART,
        passProps: { shoppingCartModel: cart, legCode, isSelectingSeats },
      }),
    updateLocalCart: (changed) => dispatch(setStepCart({ ...props, cart: changed })),
    exitFlow: () =>
      void (isModal
        ? NavigationService.dismissModal(componentId)
        : NavigationService.pop(componentId)),
  };
};
