import { useRef, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { showNoInternetMessage } from '#/config/showNoInternetMessage';
import { isManageBooking } from '#/config/flowTypes';
import { NavigationService } from '#/config/NavigationService';
import { useIsFlowLoading } from '#/flows/engine/advances';
import type { FlowPassProps, StepProps } from '#/flows/engine/FlowPassProps';
import type { ReachedStep, StepName } from '#/flows/flowTracking';
import { getStepCart, saveStepCart } from '#/flows/stepCart';
import type { CartPNR } from '#/models/cart/CartPNR';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { Navigation } from '#/platform/navigation';
import { isConnected } from '#/platform/network';
import {
  getLegUIModelByPNRCodeAndLegCode,
  getPNRUIModelByPNRCode,
} from '#/store/api/reservationSelectors';
import { type AppDispatch, isFailure, type RootState } from '#/store/asyncActions';

import { type StepBar, useStepBar } from './useStepBar';
import { useStepReport } from './useStepReport';

/** What the component of a step receives, as far as the frame needs it. */
export type FramedProps = StepProps & { componentId: string; pageName: string };

export interface StepOptions extends StepBar {
  /** The step's name in analytics: "seat" becomes "seat-cki" in check-in. */
  name: StepName;
  /** What the step's event says in place of that name. A step with null sends none. */
  event?: ReachedStep | null;
}

/** What a step works on. */
export interface StepTrip {
  pnr: PNRUIModel;
  leg: BookedLegUIModel;
  cart: CartPNR;
}

interface SaveOptions {
  /** The save settles who checks in. */
  selectsPassengers?: boolean;
}

export interface StepControl {
  props: FramedProps;
  /** Missing until the store holds the reservation, the leg and the cart. */
  trip?: StepTrip;
  isManageBooking: boolean;
  /** The cart is being saved, or the next step gets ready. */
  isBusy: boolean;
  /** The airline has given a chosen seat to somebody else. */
  hasLostSeat: boolean;
  forgetLostSeat: () => void;
  /**
   * Saves the cart, and answers it as the airline holds it then. Answers nothing when it was refused:
   * then the person has been told why, and everything is as before. A second press does nothing.
   */
  save: (cart: CartPNR, options?: SaveOptions) => Promise<CartPNR | undefined>;
  /** Goes on with the flow. */
  next: (passProps?: FlowPassProps) => void;
  /** Saves the cart and goes on, if the person is still there. */
  saveAndGoOn: (cart: CartPNR, passProps?: FlowPassProps, options?: SaveOptions) => Promise<void>;
  /** Leaves the flow without a question. */
  leave: () => void;
}

/** Everything that a step of check-in or manage booking has in common with the others. `Step` draws it. */
export const useStep = (props: FramedProps, options: StepOptions): StepControl => {
  const { componentId, flowObject, pnrCode = '', legCode = '', isModal } = props;
  const dispatch = useDispatch<AppDispatch>();
  const pnr = useSelector((state: RootState) => getPNRUIModelByPNRCode(state, pnrCode));
  const leg = useSelector((state: RootState) =>
    getLegUIModelByPNRCodeAndLegCode(state, pnrCode, legCode),
  );
  const cart = useSelector((state: RootState) => getStepCart(state, props));
  const trip = pnr && leg && cart ? { pnr, leg, cart } : undefined;
  const isFlowLoading = useIsFlowLoading(componentId);
  const [isSaving, setSaving] = useState(false);
  const [hasLostSeat, setLostSeat] = useState(false);
  const isWorking = useRef(false);

  useStepBar(props, options);
  useStepReport(props, options, trip);

  const send = async (changed: CartPNR, { selectsPassengers }: SaveOptions) => {
    const saved = await dispatch(saveStepCart({ ...props, cart: changed, selectsPassengers }));
    if (isFailure(saved)) return undefined;
    if (!saved.hasSeatConcurrencyWarning()) return saved;
    setLostSeat(true);
    return undefined;
  };

  const save = async (changed: CartPNR, saveOptions: SaveOptions = {}) => {
    if (isWorking.current) return undefined;
    if (!isConnected()) {
      await showNoInternetMessage();
      return undefined;
    }
    isWorking.current = true;
    setSaving(true);
    try {
      return await send(changed, saveOptions);
    } finally {
      isWorking.current = false;
      setSaving(false);
    }
  };

  const next = (passProps?: FlowPassProps) => void flowObject.next({ props }, passProps);

  return {
    props,
    trip,
    isManageBooking: isManageBooking(flowObject),
    isBusy: isSaving || isFlowLoading,
    hasLostSeat,
    forgetLostSeat: () => setLostSeat(false),
    save,
    next,
    saveAndGoOn: async (changed, passProps, saveOptions) => {
      const saved = await save(changed, saveOptions);
      if (saved && Navigation.getTopScreenId() === componentId) next(passProps);
    },
    leave: () =>
      void (isModal
        ? NavigationService.dismissModal(componentId)
        : NavigationService.pop(componentId)),
  };
};
