import { useEffect } from 'react';
import { useDispatch } from 'react-redux';

import { canSubmitCheckin, isManageBooking } from '#/config/flowTypes';
import { showTripsTab } from '#/config/showTrips';
import type { Flow } from '#/flows/engine/Flow';
import { FlowNames } from '#/flows/FlowNames';
import { retrieveManageCartDispatchingAction } from '#/flows/retrieveManageCart';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { useEffectEvent } from '#/platform/useEffectEvent';
import { hasDeclarationFor } from '#/reducers/attestation';
import type { AppDispatch, AppThunk } from '#/store/asyncActions';
import { removeAttestations } from '#/store/cart/checkInActions';
import { setIsPaidSomeFlightOnHold } from '#/store/profile/profileActions';
import { restrictDispatch } from '#/store/restrictDispatch';

interface Purchase {
  flowObject: Flow;
  pnr?: PNRUIModel | null;
  legCode: string;
}

/** Removes the declarations of this flight, because their codes are shown only here. */
const removeShownDeclarations =
  ({ flowObject, pnr, legCode }: Purchase): AppThunk =>
  (dispatch, getState) => {
    if (
      canSubmitCheckin(flowObject) &&
      pnr &&
      hasDeclarationFor(getState(), pnr.pnrCode, legCode)
    ) {
      dispatch(removeAttestations());
    }
  };

/**
 * Updates data that depends on the purchase. The confirmation doesn't wait for it, and shows no
 * failures.
 */
export const usePurchaseSideEffects = (purchase: Purchase): void => {
  const { flowObject, pnr } = purchase;
  const dispatch = useDispatch<AppDispatch>();
  const followUp = useEffectEvent(() => {
    if (flowObject.name === FlowNames.MYB_PAYMENT_ON_HOLD) {
      dispatch(setIsPaidSomeFlightOnHold(true));
      // Home shows a trip that is far away only until it is paid.
      showTripsTab();
    }
    if (pnr?.lastName && isManageBooking(flowObject)) {
      void restrictDispatch(dispatch, { showsFailure: false })(
        retrieveManageCartDispatchingAction(pnr),
      );
    }
  });
  const end = useEffectEvent(() => dispatch(removeShownDeclarations(purchase)));
  useEffect(() => {
    followUp();
    return () => end();
  }, []);
};
