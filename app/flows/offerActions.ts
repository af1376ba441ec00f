import { showNoInternetMessage } from '#/config/showNoInternetMessage';
import { zivAncillaryType } from '#/models/cart/ancillaryTypes';
import { MANAGE_STATUS } from '#/models/trips/manageStatus';
import { getIsAnyUserCheckedIn } from '#/models/trips/travelerCheckin';
import { Navigation } from '#/platform/navigation';
import { isConnected } from '#/platform/network';
import { getPNRUIModelByPNRCode } from '#/store/api/reservationSelectors';
import { type AppThunk, isFailure } from '#/store/asyncActions';
import { getPnrManageCartByPNR } from '#/store/manageCartSelectors';
import { getStorefront } from '#/store/sessionSelectors';

import type { Flow } from './engine/Flow';
import type { CallingScreen } from './engine/Page';
import { type LegOfScreen, startCheckIn } from './legActions';
import { retrieveManageCartDispatchingAction } from './retrieveManageCart';
import { saveCartWithAllTravelers } from './saveCartWithAllTravelers';

// What the offers beside a leg lead to: where the extra is bought depends on how far check-in is.

type Load = () => Promise<{ default: Flow }>;

/** Opens a flow of manage booking for everybody who travels. A failure has been told when it settles. */
const startManaging =
  (load: Load, screen: CallingScreen, pnrCode: string, legCode: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const state = getState();
    const lastName = getPNRUIModelByPNRCode(state, pnrCode)?.lastName ?? '';
    const lookup = { storefront: getStorefront(state), pnrCode, lastName, dispatch };
    const cart =
      getPnrManageCartByPNR(state, pnrCode) ?? (await retrieveManageCartDispatchingAction(lookup));
    if (!cart || isFailure(await saveCartWithAllTravelers({ dispatch, getState }, cart, pnrCode)))
      return;
    const { default: flow } = await load();
    if (Navigation.isSeen(screen.props.componentId)) flow.next(screen, { pnrCode, legCode });
  };

const isManageable = (manageStatus?: string) => manageStatus === MANAGE_STATUS.OPEN;

/** Leads to seats with more room. */
export const buySeats =
  (trip: LegOfScreen): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!isConnected()) return showNoInternetMessage();
    const { screen, pnrCode, legCode } = trip;
    const leg = getPNRUIModelByPNRCode(getState(), pnrCode)?.getLegByCode(legCode);
    return dispatch(
      isManageable(leg?.manageStatus)
        ? startManaging(() => import('./manageBookingSeatFlow'), screen, pnrCode, legCode)
        : startCheckIn(trip),
    );
  };

/** Leads to the pass for the bridge over the border. */
export const buyBridgePass =
  (trip: LegOfScreen): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!isConnected()) return showNoInternetMessage();
    const { screen, pnrCode, legCode } = trip;
    const pnr = getPNRUIModelByPNRCode(getState(), pnrCode);
    if (isManageable(pnr?.getLegByCode(legCode)?.manageStatus)) {
      const load = () => import('./manageExtrasFromBookingFlow');
      return dispatch(startManaging(load, screen, pnrCode, legCode));
    }
    if (!pnr || !getIsAnyUserCheckedIn(pnr, legCode)) return dispatch(startCheckIn(trip));
    const { default: flow } = await import('./purchaseExtraFlow');
    flow.next(screen, { pnrCode, legCode, selectedAncillaryType: zivAncillaryType });
    return undefined;
  };
