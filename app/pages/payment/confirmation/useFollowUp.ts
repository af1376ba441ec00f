import { useEffect } from 'react';
import { useDispatch } from 'react-redux';

import { isManageBooking } from '#/config/flowTypes';
import type { Flow } from '#/flows/engine/Flow';
import { FlowNames } from '#/flows/FlowNames';
import { retrieveManageCartDispatchingAction } from '#/flows/retrieveManageCart';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { useEffectEvent } from '#/platform/useEffectEvent';
import { setIsPaidSomeFlightOnHold } from '#/store/api/profileActions';
import type { AppDispatch } from '#/store/asyncActions';
import { removeAttestations } from '#/store/checkInActions';
import { shownByScreen } from '#/store/shownByScreen';

interface Purchase {
  flowObject: Flow;
  pnr?: PNRUIModel | null;
}

/** What a purchase changes beside the trip itself. Nothing of it is waited for, and a failure takes nothing back. */
export const useFollowUp = ({ flowObject, pnr }: Purchase): void => {
  const dispatch = useDispatch<AppDispatch>();
  const followUp = useEffectEvent(() => {
    if (flowObject.name === FlowNames.MYB_PAYMENT_ON_HOLD) {
      dispatch(setIsPaidSomeFlightOnHold(true));
    }
    if (pnr?.lastName && isManageBooking(flowObject)) {
      void shownByScreen(dispatch)(retrieveManageCartDispatchingAction(pnr));
    }
  });
  useEffect(() => {
    followUp();
    // The codes of the declarations are shown on this screen only.
    return () => void dispatch(removeAttestations());
  }, [dispatch]);
};
