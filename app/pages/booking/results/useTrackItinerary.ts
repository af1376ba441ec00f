import { useEffect } from 'react';
import { useDispatch } from 'react-redux';

import { waitForPaint } from '#/platform/idle';
import { InteractionStudioEventNames } from '#/services/interactionStudioEvents';
import { retrieveBookingGetSubRegion } from '#/store/api/airportActions';
import { retrieveISEvents } from '#/store/api/personalizationActions';
import type { AppDispatch, AppThunk } from '#/store/asyncActions';
import { getSearchedRoute, isRoundTripSearched } from '#/store/booking/bookingResults';
import { restrictDispatch } from '#/store/restrictDispatch';

interface SubRegions {
  httpStatus?: string;
  data?: { subRegionFinal?: string }[];
}

const trackItinerary = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  await waitForPaint();
  const state = getState();
  const { origin, destination } = getSearchedRoute(state);
  const routes = [[origin?.code, destination?.code]];
  if (isRoundTripSearched(state)) routes.push([destination?.code, origin?.code]);
  const iata = routes.map((route) => route.join('')).join();
  const response = (await restrictDispatch(dispatch, { showsFailure: false })(
    retrieveBookingGetSubRegion({ iata }),
  )) as SubRegions | null;
  if (response?.httpStatus !== 'OK') return;
  for (const { subRegionFinal } of response.data ?? []) {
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
