import { useEffect, useRef } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { barOverHead } from '#/components/booking/useRouteHead';
import { LoadingIndicator } from '#/components/page/LoadingIndicator';
import { PageComponent } from '#/components/page/PageComponent';
import { NavigationService } from '#/config/NavigationService';
import { screenBar } from '#/config/screenBar';
import type { PropsOf } from '#/config/ScreenProps';
import { useWhileSeen } from '#/platform/navigation';
import { removeAncillaries } from '#/store/api/cartActions';
import { getPNRUIModelByPNRCode } from '#/store/api/reservationSelectors';
import type { RootState } from '#/store/asyncActions';

import { LegDetail } from './LegDetail';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_TRIPS_FLIGHT_DETAIL: {
      pnrCode: string;
      legCode: string;
      /** Its check-in has opened. */
      isCheckIn: boolean;
    };
  }
}

type Props = PropsOf<'MY_TRIPS_FLIGHT_DETAIL'>;

const Content = ({ componentId, pnrCode, legCode, isCheckIn }: Props) => {
  const dispatch = useDispatch();
  useEffect(() => {
    // The extras on offer were those of another trip.
    if (!isCheckIn) dispatch(removeAncillaries());
  }, [dispatch, isCheckIn]);
  const pnr = useSelector((state: RootState) => getPNRUIModelByPNRCode(state, pnrCode));
  const leg = pnr?.getLegByCode(legCode);
  const isGone = !leg;
  const hasLeft = useRef(false);
  const leave = () => {
    if (hasLeft.current) return;
    hasLeft.current = true;
    void NavigationService.pop(componentId);
  };
  // The trip was removed, or its flights were changed.
  useWhileSeen(() => (isGone ? leave() : undefined), [isGone]);

  return pnr && leg ? <LegDetail {...{ pnr, leg }} onRemove={leave} /> : <LoadingIndicator />;
};

/** The screen MY_TRIPS_FLIGHT_DETAIL: everything about a leg of a trip. */
export default class FlightDetail extends PageComponent<Props> {
  static navigatorStyle = barOverHead;
  static navigatorOptions = screenBar({ title: 'NATIVE_PAGETITLE_MY_TRIPS_FLIGHT_DETAIL' });

  pageName = this.props.isCheckIn ? 'home-app-cki' : 'home-app-myb';
  Content = Content;
}
