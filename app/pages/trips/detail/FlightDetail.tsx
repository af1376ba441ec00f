import { useEffect, useRef, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { transparentTopBarStyle } from '#/components/booking/useRouteHeader';
import { LoadingIndicator } from '#/components/page/LoadingIndicator';
import { useTrackScreenView } from '#/components/page/useTrackScreenView';
import { NavigationService } from '#/config/NavigationService';
import { createTopBar } from '#/config/createTopBar';
import type { PropsOf } from '#/config/ScreenProps';
import { isLegOutsideCheckinWindow } from '#/models/trips/checkinTiming';
import { useVisibleEffect } from '#/platform/navigation';
import { removeAncillaries } from '#/store/api/cartActions';
import type { RootState } from '#/store/asyncActions';
import { getPNRUIModelByPNRCode } from '#/store/trips/reservationSelectors';

import { LegDetail } from './LegDetail';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_TRIPS_FLIGHT_DETAIL: {
      pnrCode: string;
      legCode: string;
      isCheckIn: boolean;
    };
  }
}

const FlightDetail = (props: PropsOf<'MY_TRIPS_FLIGHT_DETAIL'>) => {
  const { componentId, pnrCode, legCode, isCheckIn } = props;
  const dispatch = useDispatch();
  useEffect(() => {
    // The stored ancillaries belong to another trip.
    if (!isCheckIn) dispatch(removeAncillaries());
  }, [dispatch, isCheckIn]);
  const pnr = useSelector((state: RootState) => getPNRUIModelByPNRCode(state, pnrCode));
  const leg = pnr?.getLegByCode(legCode);
  const [isBeforeCheckIn] = useState(leg !== undefined && isLegOutsideCheckinWindow(leg));
  useTrackScreenView(isBeforeCheckIn ? 'home-app-myb' : 'home-app-cki');
  const isRemoved = !leg;
  const hasClosed = useRef(false);
  const close = () => {
    if (hasClosed.current) return;
    hasClosed.current = true;
    void NavigationService.pop(componentId);
  };
  // The trip was removed, or its flights have changed.
  useVisibleEffect(() => (isRemoved ? close() : undefined), [isRemoved]);

  return pnr && leg ? <LegDetail {...{ pnr, leg }} onRemove={close} /> : <LoadingIndicator />;
};

FlightDetail.navigatorStyle = transparentTopBarStyle;
FlightDetail.navigatorOptions = createTopBar({ title: 'NATIVE_PAGETITLE_MY_TRIPS_FLIGHT_DETAIL' });

export default FlightDetail;
