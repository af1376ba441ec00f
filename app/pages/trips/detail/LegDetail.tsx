import { useDeferredValue, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';

import { useWork } from '#/components/controls/touchable/useWork';
import { Card } from '#/components/layout/card';
import { softShadow } from '#/components/layout/card/softShadow';
import { Page } from '#/components/page/Page';
import { PullToRefresh } from '#/components/page/PullToRefresh';
import { useDestinationPictures } from '#/components/trip/destination-pictures';
import { DocumentNotices } from '#/components/trip/document-notices';
import { useFreshStatus, useFreshTrips } from '#/components/trip/fresh-status';
import { LastUpdate } from '#/components/trip/LastUpdate';
import { LegFacts, LegRoute } from '#/components/trip/leg-card';
import { LostFlight } from '#/components/trip/LostFlight';
import { CheckInNotice } from '#/components/trip/next-step';
import { getPartnerNotice, PartnerCheckIn } from '#/components/trip/partner-check-in';
import { useGapReport } from '#/components/trip/useGapReport';
import { WheelchairNotice } from '#/components/trip/WheelchairNotice';
import { showNoInternetMessage } from '#/config/showNoInternetMessage';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { isExternalLeg } from '#/models/trips/checkinTiming';
import { canAddDetails } from '#/models/trips/legOptions';
import { hasLastFlightLeft, type ShownStatus } from '#/models/trips/legProgress';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { getComing } from '#/models/trips/restrictedServices';
import { useScreenId } from '#/platform/navigation';
import { isConnected } from '#/platform/network';
import { type AppDispatch, isFailure } from '#/store/asyncActions';
import { tellNotRefreshed } from '#/store/refreshTrips';
import { useConfig } from '#/store/storeHooks';
import { refreshTrip } from '#/store/trips/tripActions';
import { useLegTimes } from '#/store/trips/tripHooks';

import { LegActions } from '../shared/actions/LegActions';
import { OpenedTrip } from '../shared/OpenedTrip';
import { RemoveTripLink } from '../shared/RemoveTripLink';
import { ScheduleChanged } from '../shared/ScheduleChanged';
import { BagNews } from './BagNews';
import { FlightNotifications } from './FlightNotifications';
import { Flights } from './Flights';
import { FurtherActions } from './FurtherActions';
import { Passengers } from './Passengers';
import { startEditing } from './startEditing';
import { useLegHead } from './useLegHead';

interface Props {
  pnr: PNRUIModel;
  leg: BookedLegUIModel;
  /** The trip is being removed. */
  onRemove: () => void;
}

/** How the whole way stands. Who has landed where a connection left without them has not arrived. */
const getStatusOfWay = (leg: BookedLegUIModel, status?: ShownStatus): ShownStatus | undefined => {
  if (leg.isCancelled) return 'CANCELLED';
  return leg.isBroken ? undefined : status;
};

/** Everything about a leg: how it stands, what can be done for it, who flies and with what. */
export const LegDetail = ({ pnr, leg, onRemove }: Props) => {
  const dispatch = useDispatch<AppDispatch>();
  const componentId = useScreenId();
  const { pnrCode } = pnr;
  const { legCode, arrivalAirportCode } = leg;
  const cart = pnr.getCartForLeg(legCode);
  const times = useLegTimes(pnrCode, legCode);
  useFreshTrips();
  useDestinationPictures([arrivalAirportCode]);
  const { activeSegment, status } = times ?? {};
  useGapReport({ pnr, leg, activeSegment }, 'Try to get Error Info - FlightDetails');
  const isCancelled = status === 'CANCELLED';
  const statusOfWay = getStatusOfWay(leg, status);
  const head = useLegHead({ pnrCode, leg, status: statusOfWay });
  const market = useConfig();
  const isWithPartner = isExternalLeg(leg) && !isCancelled && !hasLastFlightLeft(leg);
  const partner = isWithPartner ? getPartnerNotice(leg, { ...market, pnrCode }) : undefined;
  const [bagNews, setBagNews] = useState<boolean>();
  const refreshStatus = useFreshStatus({ pnr, leg, times });
  const [isRefreshing, refresh] = useWork(async () => {
    if (!isConnected()) {
      await showNoInternetMessage();
      return;
    }
    const answer = await dispatch(refreshTrip({ pnrCode }));
    await refreshStatus();
    if (isFailure(answer)) dispatch(tellNotRefreshed());
  });

  // What can be done now is there at once, and the rest before anybody has scrolled to it.
  const isWhole = useDeferredValue(true, false);
  return (
    <>
      <Page
        head={head}
        refreshControl={<PullToRefresh onRefresh={refresh} refreshing={isRefreshing} />}
      >
        <OpenedTrip pnrCode={pnrCode} />
        <Card style={styles.facts}>
          <LegRoute leg={leg} showsTerminals />
          {times && (
            <LegFacts
              {...{ pnr, leg, times }}
              status={status === statusOfWay ? undefined : status}
            />
          )}
          <ScheduleChanged leg={leg} />
        </Card>
        <LostFlight pnr={pnr} leg={leg} />
        <CheckInNotice pnr={pnr} leg={leg} />
        {partner && <PartnerCheckIn {...partner} />}
        <DocumentNotices pnr={pnr} leg={leg} showsVerified />
        {!isCancelled && (
          <Card padding={0} style={softShadow}>
            <LegActions pnr={pnr} leg={leg} />
          </Card>
        )}
        {isWhole && (
          <>
            <FlightNotifications pnr={pnr} leg={leg} onBagNews={setBagNews} />
            <Passengers
              pnr={pnr}
              leg={leg}
              onEdit={() => dispatch(startEditing({ componentId, pnrCode, leg }))}
            />
            <Flights leg={leg} />
            <FurtherActions pnr={pnr} leg={leg} />
            {cart && canAddDetails(leg) && <WheelchairNotice travelers={getComing(cart)} />}
            <LastUpdate pnr={pnr} isRefreshing={isRefreshing} onRefresh={refresh} />
            <RemoveTripLink pnr={pnr} onWork={(isRemoving) => isRemoving && onRemove()} />
          </>
        )}
      </Page>
      {bagNews !== undefined && <BagNews isOn={bagNews} onEnd={() => setBagNews(undefined)} />}
    </>
  );
};

const styles = StyleSheet.create({ facts: { ...softShadow, gap: 16 } });
