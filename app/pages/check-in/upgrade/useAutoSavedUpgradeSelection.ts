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

export const useAutoSavedUpgradeSelection = ({ cart, offers, pnrCode, legCode }: ManagedTrip) => {
  const dispatch = useDispatch<AppDispatch>();
  const store = useStore<RootState>();
  const isSaving = useIsBusy(cart.id);
  const { save } = useManageBookingCart(pnrCode);
  const selection = useUpgradeSelection(cart, offers, []);

  // When the user deselects a flight, the seats and bags that its cabin had replaced come back from
  // the cart as it was opened.
  const [openedCart] = useState(cart);
  const cartWithoutUpgrades = openedCart.id === cart.id ? openedCart : cart;
  const isSaved = offers.every(
    (offer) =>
      selection.isSelected(offer) ===
      cart.travelerInfo.some((traveler) => traveler.hasPendingCabinUpgrade(offer.segmentCode)),
  );
  // Once the cart with this selection is saved, use the saved one: bags and seats that the cabin
  // includes are no longer in it, and the user has already been told that they were removed.
  const cartWithUpgrades = isSaved ? cart : selection.applyTo(cartWithoutUpgrades);

  // If the user leaves without paying, the upgrade must not stay in the amount due of the booking,
  // even if it is still being saved.
  const pendingSave = useRef<Promise<CartPNR | undefined>>(undefined);
  const removeUpgrade = useEffectEvent(async () => {
    const savedCart = (await pendingSave.current) ?? cart;
    const step = createManageBookingTarget(pnrCode, legCode);
    // If the user has opened the trip again in the meantime, its new cart keeps the selection made
    // there.
    if (getStepCart(store.getState(), step)?.id !== savedCart.id) return;
    dispatch(removeUnpaidUpgrade({ ...step, cartWithoutUpgrades }));
  });
  useEffect(() => () => void removeUpgrade(), []);

  // A change during a save is sent after that save has finished.
  const savedCodes = useRef(selection.codes);
  const saveChanges = useEffectEvent(async () => {
    const [previousCodes, { codes }] = [savedCodes.current, selection];
    if (codes === previousCodes) return;
    savedCodes.current = codes;
    pendingSave.current = save(cartWithUpgrades);
    if (await pendingSave.current) return;
    savedCodes.current = previousCodes;
    selection.setCodes(previousCodes);
  });
  useEffect(() => {
    if (!isSaving) void saveChanges();
  }, [selection.codes, isSaving]);

  return {
    selection,
    cartWithoutUpgrades,
    cartWithUpgrades,
    isSaving,
    saveSelection: () => {
      const saving = save(cartWithUpgrades);
      // During a save, this second one returns at once, and the result is that of the first.
      pendingSave.current = Promise.all([pendingSave.current, saving]).then(
        ([previous, last]) => last ?? previous,
      );
      return saving;
    },
  };
};
