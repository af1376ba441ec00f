import { useEffect } from 'react';
import { useDispatch } from 'react-redux';

import { useStableCallback } from '#/components/page/useStableCallback';
import { useTrackScreenView } from '#/components/page/useTrackScreenView';
import { FreezeWhenCovered } from '#/components/page/FreezeWhenCovered';
import { getTrackEventBoardingPassHomeViewParams } from '#/analytics/stepParameters';
import { startPolling, useTripPolling } from '#/components/trip/status-polling';
import { createTopBar } from '#/config/createTopBar';
import type { PropsOf } from '#/config/ScreenProps';
import { closeNavigationButton } from '#/config/tabs';
import { colors } from '#/config/theme';
import TranslateManager from '#/config/TranslateManager';
import type { Flow } from '#/flows/engine/Flow';
import { getFlowPageName } from '#/flows/tracking/flowTracking';
import { closeFlow } from '#/flows/closeFlow';
import { hasEndedLongAgo } from '#/models/trips/legProgress';
import { maximizeBrightness } from '#/platform/brightness';
import { onMinute } from '#/platform/clock';
import { waitForPaint } from '#/platform/idle';
import { useScreenEvents, useVisibleEffect } from '#/platform/navigation';
import { useEffectEvent } from '#/platform/useEffectEvent';
import { loadPassDocuments } from '#/store/persistence/restorePassDocuments';
import type { AppDispatch } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';
import { refreshLiveStatus } from '#/store/trips/refreshLiveStatus';

import { NoPasses } from './NoPasses';
import { Passes } from './Passes';
import { EmailFormProvider } from './SendPasses';
import { useLegPasses } from './useLegPasses';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_TRIPS_CHECK_IN_BOARDING_PASS: {
      pnrCode: string;
      legCode: string;
      paxTicketNumber?: string;
      firstTicketNumber?: string;
      imageTrip?: string;
      flowObject?: Pick<Flow, 'name'>;
      hasPayment?: boolean;
    };
  }
}

type Props = PropsOf<'MY_TRIPS_CHECK_IN_BOARDING_PASS'>;

const CLOSE_BUTTON_ID = 'crossBoardingPass';

/**
 * Opens the stored passes without waiting for a request, so that it also works offline. The gate
 * and the seat are refreshed while the screen is visible.
 */
const BoardingPass = (props: Props) => {
  const { componentId, pnrCode, legCode, firstTicketNumber, flowObject, hasPayment } = props;
  const dispatch = useDispatch<AppDispatch>();
  const { passes, pnr, leg } = useLegPasses(props);
  useVisibleEffect(maximizeBrightness);
  useVisibleEffect(() =>
    startPolling(() => void dispatch(refreshLiveStatus({ pnrCode, legCode }))),
  );
  useTripPolling();
  useTrackScreenView(getFlowPageName('boardingpass-share', flowObject, hasPayment));
  const close = useStableCallback(() => closeFlow(componentId, flowObject));
  useScreenEvents({
    navigationButtonPressed: ({ buttonId }) => {
      if (buttonId === CLOSE_BUTTON_ID) close();
    },
  });
  // A pass that was left open closes, so that the traveler does not take it for the one they need
  // now.
  useEffect(
    () =>
      leg && !hasEndedLongAgo(leg) ? onMinute(() => hasEndedLongAgo(leg) && close()) : undefined,
    [leg, close],
  );

  const loadCodes = useEffectEvent(() => {
    if (passes?.items.some(({ qrCodeImage }) => !qrCodeImage)) {
      void dispatch(loadPassDocuments(passes));
    }
  });
  const trackView = useEffectEvent(() => {
    if (!pnr || !leg) return;
    const boardingPasses = passes?.items ?? [];
    dispatch(
      TrackingActions.trackEventBoardingPassHomeView(
        getTrackEventBoardingPassHomeViewParams({ pnr, leg, pnrCode, boardingPasses }),
      ),
    );
  });
  useEffect(() => {
    loadCodes();
    void waitForPaint().then(() => trackView());
  }, []);

  return (
    <FreezeWhenCovered>
      <EmailFormProvider {...{ legCode, firstTicketNumber, pnr }}>
        {passes && passes.items.length > 0 ? (
          <Passes {...{ ...props, passes, pnr, leg }} />
        ) : (
          <NoPasses {...{ pnrCode, legCode, leg }} />
        )}
      </EmailFormProvider>
    </FreezeWhenCovered>
  );
};

BoardingPass.navigatorOptions = createTopBar({
  title: 'NATIVE_PAGETITLE_MY_TRIPS_CHECK_IN_BOARDING_PASS',
});
BoardingPass.navigatorStyle = {
  navBarBackgroundColor: colors.QV_BRAND_BLUE,
  statusBarColor: colors.QV_BRAND_BLUE,
};
BoardingPass.navigatorButtons = {
  get rightButtons() {
    const accessibilityLabel = TranslateManager.get('NATIVE_BUTTON_CLOSE');
    return [{ ...closeNavigationButton, id: CLOSE_BUTTON_ID, accessibilityLabel }];
  },
};

export default BoardingPass;
