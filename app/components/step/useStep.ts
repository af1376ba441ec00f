import { useMemo, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { usePreloadScreens } from '#/components/page/usePreloadScreens';
import { canSubmitCheckin, isManageBooking } from '#/config/flowTypes';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { LegStepProps } from '#/flows/engine/FlowPassProps';
import type { ReachedStep, StepName } from '#/flows/tracking/flowTracking';
import { getStepCart, setStepCart, saveStepCart } from '#/flows/stepCart';
import type { MoneyAndPoints } from '#/models/base/money';
import type { CartPNR } from '#/models/cart/CartPNR';
import { getUnpaidItems } from '#/models/cart/purchaseItems';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { Navigation } from '#/platform/navigation';
import type { SeatedTraveler } from '#/reducers/seatmap/cart';
import { type Incident, IncidentCodes } from '#/services/incidents';
import { omitBookedSeats } from '#/store/api/sendCart';
import { type AppDispatch, isFailure, type RootState } from '#/store/asyncActions';
import { hasUnsavedSeats, isBookedTraveler } from '#/store/cart/seatmapSelectors';
import { restrictDispatch } from '#/store/restrictDispatch';
import {
  getLegUIModelByPNRCodeAndLegCode,
  getPNRUIModelByPNRCode,
} from '#/store/trips/reservationSelectors';

import { type StepSaver, type StepScreenProps, useStepSaver } from './useStepSaver';
import { useStepCloseButton } from './stepTopBar';
import { usePreloadNextSteps } from './usePreloadNextSteps';
import { useTrackStep } from './useTrackStep';

const CART_SCREENS = [ScreenNames.SHOPPING_CART] as const;

export interface StepOptions {
  /**
   * Name of the step in analytics: "seat" becomes "seat-cki" in check-in. A step without a name is
   * not tracked.
   */
  name?: StepName;
  /** The step is not tracked while this is null. Leave it out to track the name. */
  event?: ReachedStep | null;
  selectsPassengers?: boolean;
  isPristine?: boolean;
  /** Set for the last step: its close button also closes the modals below. */
  closesAllModals?: boolean;
}

type LegStepScreenProps = StepScreenProps & LegStepProps;

export interface StepTrip {
  pnr: PNRUIModel;
  leg: BookedLegUIModel;
  /** Contains the whole reservation in manage booking, and one leg in check-in. */
  cart: CartPNR;
}

export interface CartOverview {
  /**
   * Pass `seated` while seats are being selected: the seats of these travelers replace those of the
   * cart.
   */
  getAmountDue: (seated?: readonly SeatedTraveler[]) => MoneyAndPoints;
  openSummary: (isSelectingSeats?: boolean) => unknown;
}

export interface StepControl extends StepSaver<CartPNR>, CartOverview {
  props: LegStepScreenProps;
  trip?: StepTrip;
  /**
   * What the store no longer has. The airline, or the user on another device, may have changed the
   * trip's flights.
   */
  missing?: 'TRIP' | 'LEG';
  isManageBooking: boolean;
  updateLocalCart: (cart: CartPNR) => void;
  exitFlow: () => void;
}

const isTripOutdated = ({ code }: Incident): boolean =>
  code === IncidentCodes.CART_EXPIRATION_ERROR;

const getCartAmountDue = (cart?: CartPNR): MoneyAndPoints => ({
  money: cart?.getAmountDue() ?? 0,
  currencyCode: cart?.getCartCurrencyCode(),
  points: cart?.getTotalShoppingCartPoints() ?? 0,
});

export const useStep = (props: LegStepScreenProps, options: StepOptions): StepControl => {
  const { componentId, flowObject, pnrCode, legCode, isModal } = props;
  const { selectsPassengers } = options;
  const dispatch = useDispatch<AppDispatch>();
  const pnr = useSelector((state: RootState) => getPNRUIModelByPNRCode(state, pnrCode));
  const leg = useSelector((state: RootState) =>
    getLegUIModelByPNRCodeAndLegCode(state, pnrCode, legCode),
  );
  const cart = useSelector((state: RootState) => getStepCart(state, props));
  // True after the trip was changed on another device: the server then rejects the old cart.
  const [isOutdated, setIsOutdated] = useState(false);
  const trip = pnr && leg && cart && !isOutdated ? { pnr, leg, cart } : undefined;
  // A user who has left the step sees no error: what they were selecting is discarded.
  const send = restrictDispatch(dispatch, {
    showsFailure: (incident) => Navigation.isOpen(componentId) && !isTripOutdated(incident),
  });
  const saving = useStepSaver(props, {
    cartId: cart?.id,
    defaultSend: async (changed: CartPNR) => {
      const saved = await send(saveStepCart({ ...props, cart: changed, selectsPassengers }));
      if (isFailure(saved)) setIsOutdated(isTripOutdated(saved.incident));
      return saved;
    },
  });
  // A check-in has to be completed. Other flows can be left as long as nothing is selected.
  const isPristine = useMemo(
    () =>
      !canSubmitCheckin(flowObject) &&
      (!cart ||
        omitBookedSeats(cart, pnr).travelerInfo.every(
          (traveler) => traveler.seats().length === 0 && getUnpaidItems(traveler).length === 0,
        )),
    [flowObject, cart, pnr],
  );
  // Other steps don't use the seat map, which may still contain an earlier selection.
  const hasUnsavedSelection = useSelector(
    (state: RootState) => options.name === 'seat' && hasUnsavedSeats(state, cart),
  );
  useStepCloseButton(props, {
    isPristine: isPristine && !hasUnsavedSelection,
    ...options,
  });
  usePreloadNextSteps(props);
  usePreloadScreens(CART_SCREENS);
  useTrackStep(props, options, trip);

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
    updateLocalCart: (changed) =>
      dispatch(setStepCart({ ...props, cart: changed.set('hasUnsavedChanges', true) })),
    exitFlow: () =>
      void (isModal
        ? NavigationService.dismissModal(componentId)
        : NavigationService.pop(componentId)),
  };
};
