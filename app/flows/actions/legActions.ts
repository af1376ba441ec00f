import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { showMessage } from '#/config/showMessage';
import TranslateManager from '#/config/TranslateManager';
import { createPersonMatcher } from '#/models/person/findProfilePassenger';
import { isSameName } from '#/models/trips/accentFolding';
import { getPNRHasBoardingPasses } from '#/models/trips/travelerCheckin';
import { waitForPaint, waitForIdle } from '#/platform/idle';
import { Navigation } from '#/platform/navigation';
import { isConnected } from '#/platform/network';
import { getAirportImageUrl } from '#/services/content/imageUrls';
import type { AppThunk, RootState } from '#/store/asyncActions';
import { getMember } from '#/store/sessionSelectors';
import { fetchBoardingPasses } from '#/store/trips/fetchBoardingPasses';
import {
  getLegUIModelByPNRCodeAndLegCode,
  getPNRUIModelByPNRCode,
} from '#/store/trips/reservationSelectors';

import { beginFlow } from '../engine/beginFlow';
import { trackPress } from '../engine/trackPress';

interface Leg {
  pnrCode: string;
  legCode: string;
}

export interface LegActionTarget extends Leg {
  componentId: string;
}

const FIRST_STEPS = [
  ScreenNames.MY_TRIPS_UPGRADE,
  ScreenNames.MY_TRIPS_CHECK_IN_PASSENGER_DETAILS,
] as const;

export const preloadCheckIn = (): void => {
  void waitForIdle()
    .then(() => Promise.all([import('../checkinFlow'), Navigation.preloadScreens(FIRST_STEPS)]))
    .catch(() => undefined);
};

export const startCheckIn =
  ({ componentId, ...codes }: LegActionTarget): AppThunk<Promise<void>> =>
  async (_dispatch, getState) => {
    const leg = getLegUIModelByPNRCodeAndLegCode(getState(), codes.pnrCode, codes.legCode);
    const load = leg?.isSkyTeamCheckin
      ? () => import('../skyTeamCheckinFlow')
      : () => import('../checkinFlow');
    await beginFlow(load, componentId, codes);
  };

/**
 * For boarding passes that travelers only get at the counter, because the airport has to see them.
 */
const showCounterMessage = () =>
  void showMessage(
    TranslateManager.get('NATIVE_TSAREQUIRE_TITLE'),
    TranslateManager.get('NATIVE_TSAREQUIRE_TEXT'),
    TranslateManager.get('NATIVE_ALERT_NO_INTERNET_CONFIRM'),
  );

/**
 * Opens the screen with the boarding passes of a leg. Stored passes are shown at once and refreshed
 * afterwards, because the user may be at the gate. Otherwise they are loaded first, and the screen
 * says why there are none.
 */
export const showPasses =
  (leg: Leg, open: () => Promise<unknown>): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isLast = trackPress();
    const isStored = getPNRHasBoardingPasses(getState().boardingPasses, leg.pnrCode, leg.legCode);
    if (!isStored) {
      const screenId = Navigation.getTopScreenId();
      await dispatch(fetchBoardingPasses(leg));
      if (!isLast() || Navigation.getTopScreenId() !== screenId) return;
    }
    await open();
    if (!isStored || !isConnected()) return;
    await waitForPaint();
    void dispatch(fetchBoardingPasses(leg));
  };

/**
 * Returns the ticket number of the member, or else that of the traveler with whose name the trip
 * was added.
 */
export const findUserTicket = (state: RootState, { pnrCode, legCode }: Leg): string | undefined => {
  const pnr = getPNRUIModelByPNRCode(state, pnrCode);
  const travelers = pnr?.getCartForLeg(legCode)?.getAllTravelers();
  const member = getMember(state)?.passengerData;
  const traveler =
    (member && travelers?.find(createPersonMatcher(member))) ??
    travelers?.find(({ lastName }) => isSameName(lastName, pnr?.addedAs));
  return traveler?.ticketNumber ?? undefined;
};

export const openBoardingPasses =
  ({ pnrCode, legCode }: Leg): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const pnr = getPNRUIModelByPNRCode(getState(), pnrCode);
    if (pnr?.tsaRequired) {
      showCounterMessage();
      return;
    }
    const { destinationInfo } = getState().destinations;
    const destination = pnr?.getLegByCode(legCode)?.arrivalAirportCode ?? '';
    const imageTrip = getAirportImageUrl(destinationInfo, destination);
    const open = () =>
      NavigationService.showModal({
        screen: ScreenNames.MY_TRIPS_CHECK_IN_BOARDING_PASS,
        passProps: {
          pnrCode,
          legCode,
          imageTrip,
          firstTicketNumber: findUserTicket(getState(), { pnrCode, legCode }),
        },
      });
    await dispatch(showPasses({ pnrCode, legCode }, open));
  };

export const openStandbyList = ({ pnrCode, legCode }: Leg): Promise<string> =>
  NavigationService.showModal({
    screen: ScreenNames.MY_TRIPS_WAITING_LIST,
    passProps: { pnrCode, legCode },
  });

export const openUpgradeList = ({ pnrCode, legCode }: Leg): Promise<string> =>
  NavigationService.showModal({
    screen: ScreenNames.MY_TRIPS_WAITING_LIST,
    passProps: { pnrCode, legCode, initIndex: 1 },
  });
