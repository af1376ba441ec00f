import { memo, type ReactNode } from 'react';
import { RefreshControl, ScrollView, StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';

import { useWork } from '#/components/controls/touchable/useWork';
import { Horizon } from '#/components/layout/Backdrop';
import { useDestinationPictures } from '#/components/trip/destination-pictures';
import { DocumentNotices } from '#/components/trip/document-notices';
import { useFreshStatus } from '#/components/trip/fresh-status';
import { LegOffers } from '#/components/trip/offers';
import { colors } from '#/config/theme';
import { isPurchaseOver } from '#/models/purchases/purchaseStatus';
import { getAirportImageUrl } from '#/services/content/pictureAddresses';
import type { AppDispatch } from '#/store/asyncActions';
import { usePurchaseStatus } from '#/store/purchases/purchaseStatus';
import type { TimedLeg } from '#/store/trips/legTimes';

import { refreshHome } from '../refreshHome';
import { ReminderOffer } from './ReminderOffer';
import { TripCard } from './TripCard';
import { useCarOffer } from './useCarOffer';

interface Props {
  trip: TimedLeg;
  isCurrent: boolean;
  /** What concerns every trip. */
  notice: ReactNode;
}

/** A leg of a coming trip, with all that helps on the way. */
export const TripPage = memo(({ trip, isCurrent, notice }: Props) => {
  const dispatch = useDispatch<AppDispatch>();
  const refreshStatus = useFreshStatus(trip, isCurrent);
  const [isRefreshing, refresh] = useWork(() =>
    Promise.all([dispatch(refreshHome()), refreshStatus()]),
  );
  const isOver = isPurchaseOver(usePurchaseStatus(trip.pnr.pnrCode));
  useCarOffer(trip, isCurrent);
  const { arrivalAirportCode } = trip.leg;
  const uri = getAirportImageUrl(useDestinationPictures([arrivalAirportCode]), arrivalAirportCode);

  return (
    <ScrollView
      contentContainerStyle={styles.content}
      refreshControl={
        <RefreshControl refreshing={isRefreshing} onRefresh={refresh} tintColor={colors.WHITE} />
      }
    >
      <TripCard trip={trip} isRefreshing={isRefreshing} onRefresh={refresh} />
      <DocumentNotices pnr={trip.pnr} leg={trip.leg} />
      {!isOver && <ReminderOffer leg={trip.leg} />}
      {notice}
      {!isOver && <LegOffers trip={trip} />}
      <Horizon picture={{ uri }} />
    </ScrollView>
  );
});

const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: 12, padding: 16, paddingTop: 8, paddingBottom: 0 },
});
