import { getTripOfForm } from '#/models/booking/formIds';
import { destroy } from '#/reducers/form';
import { removeAttestations, resetCheckIn } from '#/store/checkInActions';
import { removeManageCart } from '#/store/api/manageCartActions';
import { getPNRUIModelByPNRCode } from '#/store/api/reservationSelectors';
import type { AppThunk } from '#/store/asyncActions';
import { resetResidents } from '#/store/insuranceActions';

/**
 * Forgets who travels on trips that are gone: names, birth dates, the papers that were typed for them, where they live
 * and what they have declared of their health.
 */
export const forgetLeftovers = (): AppThunk => (dispatch, getState) => {
  const { attestation, form, manageCarts, pnr, travelersResidence } = getState();
  const isGone = (pnrCode?: string) =>
    Boolean(pnrCode) && !getPNRUIModelByPNRCode(getState(), pnrCode!);
  Object.keys(form)
    .filter((id) => isGone(getTripOfForm(id)))
    .forEach((id) => dispatch(destroy(id)));
  manageCarts.pnrs
    .filter(({ pnrCode }) => isGone(pnrCode))
    .forEach(({ pnrCode }) => dispatch(removeManageCart(pnrCode)));
  if (travelersResidence.some(({ traveler }) => isGone(getTripOfForm(traveler)))) {
    dispatch(resetResidents());
  }
  if (isGone(attestation.answers?.flight.split('/')[0])) dispatch(removeAttestations());
  const lastFound = [pnr.pnr, ...pnr.pnrCollection.getAllPNR()];
  if (lastFound.some(({ pnrCode }) => isGone(pnrCode))) dispatch(resetCheckIn());
};
