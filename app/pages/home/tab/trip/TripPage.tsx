import { memo, type ReactNode } from 'react';
import { RefreshControl, ScrollView, StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';

import { useAsyncCallback } from '#/components/controls/touchable/useAsyncCallback';
import { BackdropStrip } from '#/components/layout/Backdrop';
import { useDestinationInfo } from '#/components/trip/destination/useDestinationInfo';
import { DocumentNotices } from '#/components/trip/document-notices/DocumentNotices';
import { useFlightStatusPolling } from '#/components/trip/status-polling';
import { LegOffers } from '#/components/trip/offers/LegOffers';
import { colors } from '#/config/theme';
import { isPurchaseVoid } from '#/models/purchases/purchaseStatus';
import { getAirportImageUrl } from '#/services/content/imageUrls';
import type { AppDispatch } from '#/store/asyncActions';
import { usePurchaseStatus } from '#/store/purchases/purchaseStatus';
import type { TimedLeg } from '#/store/trips/legTimes';

import { OrderNotices } from '../notices/OrderNotices';
import { refreshHome } from '../refreshHome';
import { ReminderOffer } from './ReminderOffer';
import { HomeTripCard } from './HomeTripCard';
import { useLoadCarRentals } from './useLoadCarRentals';

interface Props {
  trip: TimedLeg;
  isCurrent: boolean;
  notice: ReactNode;
}

export const TripPage = memo(({ trip, isCurrent, notice }: Props) => {
  const dispatch = useDispatch<AppDispatch>();
  const refreshStatus = useFlightStatusPolling(trip, isCurrent);
  const [isRefreshing, refresh] = useAsyncCallback(() =>
    Promise.all([dispatch(refreshHome()), refreshStatus()]),
  );
  const isVoid = isPurchaseVoid(usePurchaseStatus(trip.pnr.pnrCode));
  useLoadCarRentals(trip, isCurrent);
  const { arrivalAirportCode } = trip.leg;
  const uri = getAirportImageUrl(useDestinationInfo([arrivalAirportCode]), arrivalAirportCode);

  return (
    <ScrollView
      contentContainerStyle={styles.content}
      refreshControl={
        <RefreshControl refreshing={isRefreshing} onRefresh={refresh} tintColor={colors.WHITE} />
      }
    >
      {isCurrent && <OrderNotices />}
      <HomeTripCard trip={trip} isRefreshing={isRefreshing} onRefresh={refresh} />
      <DocumentNotices pnr={trip.pnr} leg={trip.leg} />
      {!isVoid && <ReminderOffer leg={trip.leg} />}
      {notice}
      {!isVoid && <LegOffers trip={trip} />}
      <BackdropStrip source={{ uri }} />
    </ScrollView>
  );
});

const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: 12, padding: 16, paddingTop: 8, paddingBottom: 0 },
});
