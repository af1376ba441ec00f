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
import {
  getLegUIModelByPNRCodeAndLegCode,
  getPNRUIModelByPNRCode,
} from '#/store/api/reservationSelectors';
import { getAirportImageUrl } from '#/services/content/imageUrls';
import type { AppThunk, RootState } from '#/store/asyncActions';
import { getMember } from '#/store/sessionSelectors';
import { fetchBoardingPasses } from '#/store/trips/fetchBoardingPasses';

import { beginFlow } from '../engine/beginFlow';
import { trackPress } from '../engine/trackPress';

// What the cards of a trip do with one of its legs.

interface Leg {
  pnrCode: string;
  legCode: string;
}

export interface LegActionTarget extends Leg {
  /** The screen with the card. */
  componentId: string;
}

const FIRST_STEPS = [
  ScreenNames.MY_TRIPS_UPGRADE,
  ScreenNames.MY_TRIPS_CHECK_IN_PASSENGER_DETAILS,
] as const;

/** Loads the code of the check-in as soon as there is nothing else to do. Without a network the press asks anew. */
export const preloadCheckIn = (): void => {
  void waitForIdle()
    .then(() => Promise.all([import('../checkinFlow'), Navigation.preloadScreens(FIRST_STEPS)]))
    .catch(() => undefined);
};

/** Begins the check-in of a leg: the airline's own, or that of its alliance. */
export const startCheckIn =
  ({ componentId, ...codes }: LegActionTarget): AppThunk<Promise<void>> =>
  async (_dispatch, getState) => {
    const leg = getLegUIModelByPNRCodeAndLegCode(getState(), codes.pnrCode, codes.legCode);
    const load = leg?.isSkyTeamCheckin
      ? () => import('../skyTeamCheckinFlow')
      : () => import('../checkinFlow');
    await beginFlow(load, componentId, codes);
  };

/** Passes that must be fetched at the counter, as the airport has to see the travellers. */
const showCounterMessage = () =>
  void showMessage(
    TranslateManager.get('NATIVE_TSAREQUIRE_TITLE'),
    TranslateManager.get('NATIVE_TSAREQUIRE_TEXT'),
    TranslateManager.get('NATIVE_ALERT_NO_INTERNET_CONFIRM'),
  );

/**
 * Opens the screen of a leg's boarding passes. Nobody at a gate waits for those that the device holds: news of them
 * comes while they show. The screen tells why there are none.
 */
export const showPasses =
  (leg: Leg, open: () => Promise<unknown>): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isLast = trackPress();
    const isHeld = getPNRHasBoardingPasses(getState().boardingPasses, leg.pnrCode, leg.legCode);
    if (!isHeld) {
      const screenId = Navigation.getTopScreenId();
      await dispatch(fetchBoardingPasses(leg));
      if (!isLast() || Navigation.getTopScreenId() !== screenId) return;
    }
    await open();
    if (!isHeld || !isConnected()) return;
    await waitForPaint();
    void dispatch(fetchBoardingPasses(leg));
  };

/** The ticket of the member, or of whoever has added the trip. */
export const findUserTicket = (state: RootState, { pnrCode, legCode }: Leg): string | undefined => {
  const pnr = getPNRUIModelByPNRCode(state, pnrCode);
  const travelers = pnr?.getCartForLeg(legCode)?.getAllTravelers();
  const member = getMember(state)?.passengerData;
  const own =
    (member && travelers?.find(createPersonMatcher(member))) ??
    travelers?.find(({ lastName }) => isSameName(lastName, pnr?.addedAs));
  return own?.ticketNumber ?? undefined;
};

/** Shows the boarding passes of a leg from wherever the traveller is. */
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
          ...{ pnrCode, legCode, imageTrip },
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

/** Opens the list of those who wait for a better cabin. */
export const openUpgradeList = ({ pnrCode, legCode }: Leg): Promise<string> =>
  NavigationService.showModal({
    screen: ScreenNames.MY_TRIPS_WAITING_LIST,
    passProps: { pnrCode, legCode, initIndex: 1 },
  });
