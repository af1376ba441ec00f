import { memo, type ReactNode } from 'react';
import { RefreshControl, ScrollView, StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';

import { useAsyncCallback } from '#/components/controls/touchable/useAsyncCallback';
import { BackdropStrip } from '#/components/layout/Backdrop';
import { LegBridgePass } from '#/components/trip/bridge-pass/LegBridgePass';
import { useDestinationInfo } from '#/components/trip/destination/useDestinationInfo';
import { DocumentNotices } from '#/components/trip/document-notices/DocumentNotices';
import { useFlightStatusPolling } from '#/components/trip/status-polling';
import { LegOffers } from '#/components/trip/offers/LegOffers';
import { colors } from '#/config/theme';
import { isPurchaseVoid } from '#/models/purchases/purchaseStatus';
import { getHasLegBeenOpenedForCheckin } from '#/models/trips/travelerCheckin';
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
  const { pnr, leg, times } = trip;
  const purchase = usePurchaseStatus(pnr.pnrCode);
  const isVoid = isPurchaseVoid(purchase);
  const hasBridgePass =
    purchase.kind === 'paid' && times.status !== 'CANCELLED' && getHasLegBeenOpenedForCheckin(leg);
  useLoadCarRentals(trip, isCurrent);
  const { arrivalAirportCode } = leg;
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
      <DocumentNotices pnr={pnr} leg={leg} />
      {hasBridgePass && <LegBridgePass pnr={pnr} leg={leg} bannerType="CONFIRMATION" />}
      {!isVoid && <ReminderOffer leg={leg} />}
      {notice}
      {!isVoid && <LegOffers trip={trip} />}
      <BackdropStrip source={{ uri }} />
    </ScrollView>
  );
});

const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: 12, padding: 16, paddingTop: 8, paddingBottom: 0 },
});
