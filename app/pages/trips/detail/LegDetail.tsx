import { useDeferredValue } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { useWork } from '#/components/controls/touchable/useWork';
import { Card } from '#/components/layout/card';
import { softShadow } from '#/components/layout/card/softShadow';
import { Page } from '#/components/page/Page';
import { PullToRefresh } from '#/components/page/PullToRefresh';
import { CancelledFlight } from '#/components/trip/CancelledFlight';
import { useDestinationPictures } from '#/components/trip/destination-pictures';
import { DocumentNotices } from '#/components/trip/document-notices';
import { FlightStatusBadge } from '#/components/trip/FlightStatusBadge';
import { useFreshStatus, useFreshTrips } from '#/components/trip/fresh-status';
import { LastUpdate } from '#/components/trip/LastUpdate';
import { LegFacts, LegRoute } from '#/components/trip/leg-card';
import { CheckInNotice } from '#/components/trip/next-step';
import { useGapReport } from '#/components/trip/useGapReport';
import { showNoInternetMessage } from '#/config/showNoInternetMessage';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { getShownStatus } from '#/models/trips/legProgress';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { useScreenId } from '#/platform/navigation';
import { isConnected } from '#/platform/network';
import type { AppDispatch } from '#/store/asyncActions';
import { refreshTrip } from '#/store/trips/tripActions';
import { useLegTimes } from '#/store/trips/tripHooks';

import { LegActions } from '../shared/actions/LegActions';
import { PictureHead } from '../shared/face/PictureHead';
import { OpenedTrip } from '../shared/OpenedTrip';
import { RemoveTripLink } from '../shared/RemoveTripLink';
import { ScheduleChanged } from '../shared/ScheduleChanged';
import { FlightNotifications } from './FlightNotifications';
import { Flights } from './Flights';
import { FurtherActions } from './FurtherActions';
import { Passengers } from './Passengers';
import { startEditing } from './startEditing';

const PICTURE_HEIGHT = 88;

interface Props {
  pnr: PNRUIModel;
  leg: BookedLegUIModel;
  /** The trip is being removed. */
  onRemove: () => void;
}

/** Everything about a leg: how it stands, what can be done for it, who flies and with what. */
export const LegDetail = ({ pnr, leg, onRemove }: Props) => {
  const dispatch = useDispatch<AppDispatch>();
  const componentId = useScreenId();
  const { pnrCode } = pnr;
  const { legCode, arrivalAirportCode } = leg;
  const times = useLegTimes(pnrCode, legCode);
  useFreshTrips();
  useDestinationPictures([arrivalAirportCode]);
  const activeSegment = times?.activeSegment;
  useGapReport('Try to get Error Info - FlightDetails', { pnr, leg, activeSegment });
  const status = getShownStatus(leg, activeSegment);
  const isCancelled = status === 'CANCELLED';
  const refreshStatus = useFreshStatus({ pnr, leg, times });
  const [isRefreshing, refresh] = useWork(async () => {
    if (!isConnected()) {
      await showNoInternetMessage();
      return;
    }
    await dispatch(refreshTrip({ pnrCode }));
    await refreshStatus();
  });

  // What can be done now is there at once, and the rest before anybody has scrolled to it.
  const isWhole = useDeferredValue(true, false);
  return (
    <Page refreshControl={<PullToRefresh onRefresh={refresh} refreshing={isRefreshing} />}>
      <OpenedTrip pnrCode={pnrCode} />
      <Card padding={0} style={softShadow}>
        <PictureHead
          airportCode={arrivalAirportCode}
          badge={<FlightStatusBadge status={status} />}
          height={PICTURE_HEIGHT}
          pnrCode={pnrCode}
        />
        <View style={styles.facts}>
          <LegRoute leg={leg} />
          {times && <LegFacts pnr={pnr} leg={leg} times={times} />}
        </View>
      </Card>
      {isCancelled ? <CancelledFlight pnr={pnr} /> : <ScheduleChanged leg={leg} />}
      <CheckInNotice pnr={pnr} leg={leg} />
      <DocumentNotices pnr={pnr} leg={leg} showsVerified />
      {!isCancelled && (
        <Card style={softShadow}>
          <LegActions pnr={pnr} leg={leg} />
        </Card>
      )}
      {isWhole && (
        <>
          <FlightNotifications pnr={pnr} leg={leg} />
          <Passengers
            pnr={pnr}
            leg={leg}
            onEdit={() => dispatch(startEditing({ componentId, pnrCode, leg }))}
          />
          <Flights leg={leg} />
          <FurtherActions pnr={pnr} leg={leg} />
          <LastUpdate pnr={pnr} isRefreshing={isRefreshing} onRefresh={refresh} />
          <RemoveTripLink pnr={pnr} onWork={(isRemoving) => isRemoving && onRemove()} />
        </>
      )}
    </Page>
  );
};

const styles = StyleSheet.create({ facts: { gap: 16, padding: 20, paddingTop: 12 } });
