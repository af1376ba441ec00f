import { useEffect, useRef, useState } from 'react';
import { useDispatch, useStore } from 'react-redux';

import { useManageBookingCart } from '#/components/step';
import { useIsBusy } from '#/flows/engine/busyScreens';
import { getStepCart } from '#/flows/stepCart';
import type { CabinUpgradeAncillaryUIModel } from '#/models/cart/CabinUpgradeAncillaryUIModel';
import type { CartPNR } from '#/models/cart/CartPNR';
import { useEffectEvent } from '#/platform/useEffectEvent';
import type { AppDispatch, RootState } from '#/store/asyncActions';

import { removeUnpaidUpgrade } from './removeUnpaidUpgrade';
import { createManageBookingTarget } from './createManageBookingTarget';
import { useUpgradeSelection } from './useUpgradeSelection';

interface ManagedTrip {
  cart: CartPNR;
  offers: readonly CabinUpgradeAncillaryUIModel[];
  pnrCode: string;
  legCode?: string;
}

/**
 * The flights of a managed booking that are ticked for the cabin in front. The airline hears of each tick at once: the
 * total and the flights that are left are its answer.
 */
export const useAutoSavedUpgradeSelection = ({ cart, offers, pnrCode, legCode }: ManagedTrip) => {
  const dispatch = useDispatch<AppDispatch>();
  const store = useStore<RootState>();
  const isSaving = useIsBusy(cart.id);
  const { save } = useManageBookingCart(pnrCode);
  const choice = useUpgradeSelection(cart, offers, []);

  // Whoever takes a flight back has the seats and bags again that its cabin took the place of.
  const [opened] = useState(cart);
  const before = opened.id === cart.id ? opened : cart;
  const isTold = offers.every(
    (offer) =>
      choice.isSelected(offer) ===
      cart.travelerInfo.some((traveler) => traveler.hasPendingCabinUpgrade(offer.segmentCode)),
  );
  // What the cabin brings has gone out of the cart that the airline has heard of, and the person knows.
  const chosen = isTold ? cart : choice.applyTo(before);

  // Whoever closes this without paying must not find the upgrade in what the booking owes, also where the airline is
  // only just hearing of it.
  const telling = useRef<Promise<CartPNR | undefined>>(undefined);
  const leave = useEffectEvent(async () => {
    const own = (await telling.current) ?? cart;
    const step = createManageBookingTarget(pnrCode, legCode);
    // Whoever has begun anew meanwhile keeps what they choose there.
    if (getStepCart(store.getState(), step)?.id !== own.id) return;
    dispatch(removeUnpaidUpgrade({ ...step, before }));
  });
  useEffect(() => () => void leave(), []);

  // Who ticks on while the airline hears of a tick is heard after that.
  const told = useRef(choice.codes);
  const tell = useEffectEvent(async () => {
    const [former, { codes }] = [told.current, choice];
    if (codes === former) return;
    told.current = codes;
    telling.current = save(chosen);
    if (await telling.current) return;
    told.current = former;
    choice.setCodes(former);
  });
  useEffect(() => {
    if (!isSaving) void tell();
  }, [choice.codes, isSaving]);

  return {
    choice,
    /** The cart without the ticked flights. */
    before,
    /** The cart with them. */
    chosen,
    isSaving,
    /** Tells the airline once more, before it is paid. */
    saveSelection: () => {
      const saving = save(chosen);
      // A press while the airline is still hearing of a tick answers at once.
      telling.current = Promise.all([telling.current, saving]).then(
        ([former, last]) => last ?? former,
      );
      return saving;
    },
  };
};
