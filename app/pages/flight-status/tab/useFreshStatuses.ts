import { useEffect, useEffectEvent, useRef } from 'react';
import { AppState, type AppStateStatus } from 'react-native';
import { useDispatch } from 'react-redux';

import { useScreenEvents } from '#/platform/navigation';
import type { AppDispatch } from '#/store/asyncActions';
import { updateTripCentralAndFlightStatus } from '#/store/trips/updateTripCentralAndFlightStatus';

/** Reads the followed flights anew whenever somebody comes to look: to the tab, or back to the app. */
export const useFreshStatuses = (componentId: string): void => {
  const dispatch = useDispatch<AppDispatch>();
  const isInView = useRef(false);
  const refresh = () => void dispatch(updateTripCentralAndFlightStatus());

  useScreenEvents(componentId, {
    componentDidAppear: () => {
      isInView.current = true;
      refresh();
    },
    componentDidDisappear: () => {
      isInView.current = false;
    },
  });
  const onAppState = useEffectEvent((status: AppStateStatus) => {
    if (status === 'active' && isInView.current) refresh();
  });
  useEffect(() => {
    const subscription = AppState.addEventListener('change', (status) => onAppState(status));
    return () => subscription.remove();
  }, []);
};
