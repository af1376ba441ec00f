import { useEffect, useEffectEvent } from 'react';
import { useDispatch } from 'react-redux';

import { isManageBooking } from '#/config/flowTypes';
import type { Flow } from '#/flows/engine/Flow';
import { FlowNames } from '#/flows/FlowNames';
import { retrieveManageCartDispatchingAction } from '#/flows/retrieveManageCart';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { retrieveBoardingPassesSilent } from '#/store/api/boardingPassActions';
import { setIsPaidSomeFlightOnHold } from '#/store/api/profileActions';
import type { AppDispatch } from '#/store/asyncActions';
import { removeAttestations } from '#/store/checkInActions';
import { shownByScreen } from '#/store/shownByScreen';
import { useConfig } from '#/store/storeHooks';
import { refreshTrip } from '#/store/trips/tripActions';

interface Purchase {
  flowObject: Flow;
  pnr?: PNRUIModel | null;
  legCode: string;
  hasPasses: boolean;
}

/**
 * Brings onto the device what the purchase has changed, the passes first: the app may be closed right after, and
 * the next time it opens there may be no connection. Nothing of it is waited for, and a failure takes nothing back.
 */
export const useFollowUp = ({ flowObject, pnr, legCode, hasPasses }: Purchase): void => {
  const dispatch = useDispatch<AppDispatch>();
  const { storefront, language } = useConfig();
  const followUp = useEffectEvent(async () => {
    if (!pnr) return;
    const { pnrCode, lastName } = pnr;
    const quietly = shownByScreen(dispatch);
    if (flowObject.name === FlowNames.MYB_PAYMENT_ON_HOLD) {
      dispatch(setIsPaidSomeFlightOnHold(true));
    }
    if (hasPasses) {
      await dispatch(retrieveBoardingPassesSilent(storefront, pnrCode, legCode, language));
    }
    await quietly(refreshTrip({ pnrCode }));
    if (isManageBooking(flowObject) && lastName) {
      await retrieveManageCartDispatchingAction({
        storefront,
        pnrCode,
        lastName,
        dispatch: quietly,
      });
    }
  });
  useEffect(() => {
    void followUp();
    // The codes of the declarations are shown on this screen only.
    return () => void dispatch(removeAttestations());
  }, [dispatch]);
};
