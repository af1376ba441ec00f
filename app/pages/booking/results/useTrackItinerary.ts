import { useEffect } from 'react';
import { useDispatch } from 'react-redux';

import { waitForPaint } from '#/platform/idle';
import { InteractionStudioEventNames } from '#/services/interactionStudioEvents';
import { retrieveBookingGetSubRegion } from '#/store/api/airportActions';
import { retrieveISEvents } from '#/store/api/personalizationActions';
import type { AppDispatch, AppThunk } from '#/store/asyncActions';
import { getSearchedRoute, isRoundTripSearched } from '#/store/bookingResults';
import { suppressErrorOverlay } from '#/store/suppressErrorOverlay';

interface SubRegions {
  httpStatus?: string;
  data?: { subRegionFinal?: string }[];
}

/** Tells the personalisation service which part of the world is looked at. Nobody waits for it. */
const trackItinerary = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  await waitForPaint();
  const state = getState();
  const { origin, destination } = getSearchedRoute(state);
  const pairs = [[origin?.code, destination?.code]];
  if (isRoundTripSearched(state)) pairs.push([destination?.code, origin?.code]);
  const iata = pairs.map((pair) => pair.join('')).join();
  const answer = (await suppressErrorOverlay(dispatch)(
    retrieveBookingGetSubRegion({ iata }),
  )) as SubRegions | null;
  if (answer?.httpStatus !== 'OK') return;
  for (const { subRegionFinal } of answer.data ?? []) {
    void dispatch(
      retrieveISEvents({
        action: InteractionStudioEventNames.PAGINA_ITINERARIO,
        user: { attributes: { subregion: subRegionFinal } },
      }),
    );
  }
};

export const useTrackItinerary = (): void => {
  const dispatch = useDispatch<AppDispatch>();
  useEffect(() => void dispatch(trackItinerary()), [dispatch]);
};
