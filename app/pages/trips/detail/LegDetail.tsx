import { useDeferredValue, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';

import { useAsyncCallback } from '#/components/controls/touchable/useAsyncCallback';
import Card from '#/components/layout/card/Card';
import { softShadow } from '#/components/layout/card/softShadow';
import { Page } from '#/components/page/Page';
import { PullToRefresh } from '#/components/page/PullToRefresh';
import { useDestinationInfo } from '#/components/trip/destination/useDestinationInfo';
import { DocumentNotices } from '#/components/trip/document-notices/DocumentNotices';
import { useFlightStatusPolling, useTripPolling } from '#/components/trip/status-polling';
import { LastUpdate } from '#/components/trip/LastUpdate';
import { LegBoardingInfo, LegRoute } from '#/components/trip/leg-card';
import { DisruptedFlightNotice } from '#/components/trip/DisruptedFlightNotice';
import { CheckInNotice } from '#/components/trip/next-step';
import { LegScheduleChangeNotice } from '#/components/trip/LegScheduleChangeNotice';
import { useReportMissingLegData } from '#/components/trip/useReportMissingLegData';
import { showNoInternetMessage } from '#/config/showNoInternetMessage';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import type { ShownStatus } from '#/models/trips/legProgress';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { useScreenId } from '#/platform/navigation';
import { isConnected } from '#/platform/network';
import { isNotFound } from '#/services/incidents';
import { type AppDispatch, isFailure } from '#/store/asyncActions';
import { showRefreshFailed } from '#/store/trips/refreshTrips';
import { refreshTrip } from '#/store/trips/tripActions';
import { useLegTimes } from '#/store/trips/tripHooks';

import { LegActions } from '../shared/actions/LegActions';
import { TripDetailsLoader } from '../shared/TripDetailsLoader';
import { RemoveTripLink } from '../shared/RemoveTripLink';
import { BagAlertsToast } from './BagAlertsToast';
import { FlightNotifications } from './FlightNotifications';
import { Flights } from './Flights';
import { FurtherActions } from './FurtherActions';
import { Passengers } from './Passengers';
import { startFrequentFlyerFlow } from './startFrequentFlyerFlow';
import { useLegHeader } from './useLegHeader';

interface Props {
  pnr: PNRUIModel;
  leg: BookedLegUIModel;
  onRemove: () => void;
}

/**
 * Returns no status if the leg needs rebooking: a traveler who has missed a connection has landed,
 * but not arrived.
 */
const getLegStatus = (leg: BookedLegUIModel, status?: ShownStatus): ShownStatus | undefined => {
  if (leg.isCanceled) return 'CANCELLED';
  return leg.needsRebooking ? undefined : status;
};

export const LegDetail = ({ pnr, leg, onRemove }: Props) => {
  const dispatch = useDispatch<AppDispatch>();
  const componentId = useScreenId();
  const { pnrCode } = pnr;
  const { legCode, arrivalAirportCode } = leg;
  const times = useLegTimes(pnrCode, legCode);
  useTripPolling();
  useDestinationInfo([arrivalAirportCode]);
  const { activeSegment, status } = times ?? {};
  useReportMissingLegData({ pnr, leg, activeSegment }, 'Try to get Error Info - FlightDetails');
  const isCanceled = status === 'CANCELLED';
  const legStatus = getLegStatus(leg, status);
  const header = useLegHeader({ pnrCode, leg, status: legStatus });
  const [areBagAlertsOn, setAreBagAlertsOn] = useState<boolean>();
  const refreshStatus = useFlightStatusPolling({ pnr, leg, times });
  const [isRefreshing, refresh] = useAsyncCallback(async () => {
    if (!isConnected()) {
      await showNoInternetMessage();
      return;
    }
    const result = await dispatch(refreshTrip({ pnrCode }));
    await refreshStatus();
    if (isFailure(result) && !isNotFound(result.incident)) dispatch(showRefreshFailed());
  });

  // The upper part of the page renders first, so that the user can act at once.
  const showsAll = useDeferredValue(true, false);
  return (
    <>
      <Page
        collapsingHeader={header}
        refreshControl={<PullToRefresh onRefresh={refresh} refreshing={isRefreshing} />}
      >
        <TripDetailsLoader pnrCode={pnrCode} />
        <Card style={styles.facts}>
          <LegRoute leg={leg} showsTerminals />
          {times && (
            <LegBoardingInfo
              {...{ pnr, leg, times }}
              status={status === legStatus ? undefined : status}
            />
          )}
          <LegScheduleChangeNotice leg={leg} />
        </Card>
        <DisruptedFlightNotice pnr={pnr} leg={leg} />
        <CheckInNotice pnr={pnr} leg={leg} />
        <DocumentNotices pnr={pnr} leg={leg} showsVerified />
        {!isCanceled && (
          <Card padding={0} style={softShadow}>
            <LegActions pnr={pnr} leg={leg} />
          </Card>
        )}
        {showsAll && (
          <>
            <FlightNotifications pnr={pnr} leg={leg} onBagAlertsChange={setAreBagAlertsOn} />
            <Passengers
              pnr={pnr}
              leg={leg}
              onEdit={() => dispatch(startFrequentFlyerFlow({ componentId, pnrCode, leg }))}
            />
            <Flights leg={leg} />
            <FurtherActions pnr={pnr} leg={leg} />
            <LastUpdate pnr={pnr} isRefreshing={isRefreshing} onRefresh={refresh} />
            <RemoveTripLink pnr={pnr} onRemovingChange={(isRemoving) => isRemoving && onRemove()} />
          </>
        )}
      </Page>
      {areBagAlertsOn !== undefined && (
        <BagAlertsToast isOn={areBagAlertsOn} onClose={() => setAreBagAlertsOn(undefined)} />
      )}
    </>
  );
};

const styles = StyleSheet.create({ facts: { ...softShadow, gap: 16 } });
