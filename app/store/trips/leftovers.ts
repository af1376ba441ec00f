import { getTripOfForm } from '#/models/booking/formIds';
import { destroy } from '#/reducers/form';
import { resetCheckIn } from '#/store/checkInActions';
import { removeManageCart } from '#/store/api/manageCartActions';
import { getPNRUIModelByPNRCode } from '#/store/api/reservationSelectors';
import type { AppThunk } from '#/store/asyncActions';

/** Forgets who travels on trips that are gone: names, birth dates, and the papers that were typed for them. */
export const forgetLeftovers = (): AppThunk => (dispatch, getState) => {
  const { form, manageCarts, pnr } = getState();
  const isGone = (pnrCode?: string) =>
    Boolean(pnrCode) && !getPNRUIModelByPNRCode(getState(), pnrCode!);
  Object.keys(form)
    .filter((id) => isGone(getTripOfForm(id)))
    .forEach((id) => dispatch(destroy(id)));
  manageCarts.pnrs
    .filter(({ pnrCode }) => isGone(pnrCode))
    .forEach(({ pnrCode }) => dispatch(removeManageCart(pnrCode)));
  const lastFound = [pnr.pnr, ...pnr.pnrCollection.getAllPNR()];
  if (lastFound.some(({ pnrCode }) => isGone(pnrCode))) dispatch(resetCheckIn());
};
