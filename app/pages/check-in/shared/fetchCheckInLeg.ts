import type { StepTarget } from '#/flows/stepCart';
import type { CartPNR } from '#/models/cart/CartPNR';
import { OPERATION_TYPES } from '#/models/cart/operationTypes';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { PNRCollectionUIModel } from '#/models/trips/PNRCollectionUIModel';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { getIncidentFromAPI, isNotFound } from '#/services/incidents';
import { lookupTypes } from '#/services/lookupTypes';
import { retrievePNR } from '#/store/api/lookupActions';
import { type AppThunk, Failure, isFailure } from '#/store/asyncActions';
import { restoreSharedMarks } from '#/store/cart/editableFields';
import { getStorefront } from '#/store/sessionSelectors';
import { getPNRUIModelByPNRCode } from '#/store/trips/reservationSelectors';
import { handleTripNotFound } from '#/store/trips/tripActions';

interface CheckInLeg {
  pnr: PNRUIModel;
  leg: BookedLegUIModel;
  cart: CartPNR;
}

export const fetchCheckInLeg =
  ({ pnrCode, legCode = '' }: StepTarget): AppThunk<Promise<CheckInLeg | Failure>> =>
  async (dispatch, getState) => {
    const state = getState();
    const lastName = getPNRUIModelByPNRCode(state, pnrCode)?.lastName ?? '';
    const params = { lastName, ticketNumber: pnrCode };
    const found = await dispatch(
      retrievePNR(getStorefront(state), lookupTypes.TICKET, params, OPERATION_TYPES.CHECKIN),
    );
    if (isFailure(found)) {
      if (isNotFound(found.incident)) dispatch(handleTripNotFound({ pnrCode, lastName }));
      return found;
    }
    const pnr = found instanceof PNRCollectionUIModel ? found.getPNRByIndex(0) : undefined;
    const cart = pnr?.getCartForLeg(legCode);
    const leg = pnr?.getLegByCode(legCode);
    return pnr && cart && leg
      ? { pnr, leg, cart: restoreSharedMarks(getState(), pnrCode, cart) }
      : new Failure(getIncidentFromAPI(new Error('The leg cannot be checked in')));
  };
