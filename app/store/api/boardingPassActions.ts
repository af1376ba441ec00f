import { ApiService } from '#/services/ApiService';
import { ActionTypes } from '#/store/asyncActions';

import { isTripStillStored, retryable, withFailureHandler } from './asyncHelpers';

export const retrieveBoardingPasses = retryable(
  (storefront: string, pnrCode: string, legCode: string, language: string) => ({
    type: ActionTypes.RETRIEVE_BOARDING_PASSES,
    storefront,
    pnrCode,
    legCode,
    getPromise: () => ApiService.getBoardingPasses(storefront, pnrCode, legCode, language),
    isCurrent: isTripStillStored(pnrCode),
  }),
);

/** The boarding pass screen itself shows why there is no pass, so no error overlay opens. */
export const retrieveBoardingPassesSilent = retryable(
  (storefront: string, pnrCode: string, legCode: string, language: string) =>
    withFailureHandler(retrieveBoardingPasses(storefront, pnrCode, legCode, language), {
      onFailure: ({ incident, store }) =>
        store.dispatch({
          type: ActionTypes.RETRIEVE_BOARDING_PASSES.FAIL,
          storefront,
          pnrCode,
          legCode,
          errorCode: incident.code,
        }),
    }),
);

export const sendEmailBoardingPassRequest = retryable(
  ({
    storefront,
    language,
    email,
    boardingPassID,
    legCode,
    ticketNumber,
  }: {
    storefront: string;
    language: string;
    email: string;
    boardingPassID: string;
    legCode: string;
    ticketNumber?: string | readonly string[];
  }) => ({
    type: ActionTypes.SEND_EMAIL_BOARDING_PASS_REQUEST,
    storefront,
    language,
    email,
    boardingPassID,
    legCode,
    ticketNumber,
    getPromise: () =>
      ApiService.sendEmailBoardingPassRequest(
        storefront,
        language,
        email,
        boardingPassID,
        legCode,
        ticketNumber,
      ),
  }),
);

export const sendEmailItineraryRequest = retryable(
  ({
    storefront,
    language,
    email,
    lastName,
    reservation,
  }: {
    storefront: string;
    language: string;
    email: string;
    lastName: string;
    reservation: string;
  }) => ({
    type: ActionTypes.SEND_EMAIL_ITINERARY_REQUEST,
    storefront,
    language,
    email,
    lastName,
    reservation,
    getPromise: () =>
      ApiService.sendEmailItineraryRequest(storefront, language, email, lastName, reservation),
  }),
);

export const sendEmailItineraryRequestSilently = retryable(
  (email: Parameters<typeof sendEmailItineraryRequest>[0]) =>
    withFailureHandler(sendEmailItineraryRequest(email), {
      onFailure: ({ store }) =>
        store.dispatch({ type: ActionTypes.SEND_EMAIL_ITINERARY_REQUEST.FAIL }),
    }),
);

export const retrieveStandByList = retryable(
  (storefront: string, language: string, legCode: string) => ({
    type: ActionTypes.RETRIEVE_STANDBY_LIST,
    storefront,
    language,
    legCode,
    getPromise: () => ApiService.getStandByList(storefront, language, legCode),
  }),
);

export const retrieveUpgradeList = retryable(
  (storefront: string, language: string, legCode: string) => ({
    type: ActionTypes.RETRIEVE_UPGRADE_LIST,
    storefront,
    language,
    legCode,
    getPromise: () => ApiService.getUpgradeList(storefront, language, legCode),
  }),
);
