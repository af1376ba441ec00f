import { StyleSheet, View } from 'react-native';

import { AlertNotification } from '#/components/overlays/AlertNotification';
import {
  SeatMap,
  type SeatPress,
  type SeatAssignment,
  useSectionPriceFormatter,
} from '#/components/seat-map';
import { getSeatmapPremiumCabin } from '#/components/seat-map/sectionTexts';
import type { StepTrip } from '#/components/step';
import { useTranslations } from '#/components/text';
import { showMessage } from '#/config/showMessage';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import { SEAT_TYPES } from '#/models/cart/seatClasses';
import type { SeatmapUIModel } from '#/models/cart/seatmaps';

import { confirmPaidSeatLoss } from '../shared/confirmPaidSeatLoss';
import { SeatmapFareUpgrade } from './SeatmapFareUpgrade';
import type { usePremiumCabinOffer } from './usePremiumCabinOffer';
import type { useSeatActions } from './useSeatActions';
import type { TravelerSeats } from './useTravelerSeats';

interface Props extends Pick<StepTrip, 'cart' | 'leg'> {
  selection: SeatAssignment<BookedTraveler>['selection'];
  travelerSeats: TravelerSeats;
  seatmap: SeatmapUIModel;
  premiumCabinOffer: ReturnType<typeof usePremiumCabinOffer>;
  actions: ReturnType<typeof useSeatActions>;
}

export const Cabin = (props: Props) => {
  const { cart, leg, selection, travelerSeats, seatmap, premiumCabinOffer } = props;
  const { fareUpgrade, lastSeat } = props.actions;
  const { segmentCode } = selection;
  const t = useTranslations();
  const formatSectionPrice = useSectionPriceFormatter();

  const getSectionPrice = (code: string) => {
    const price = formatSectionPrice(travelerSeats.sectionPrices.get(code));
    return price && code === SEAT_TYPES.FIRST_CLASS && travelerSeats.upgradeCount > 1
      ? t('NATIVE_SEATMAP_PRICE_FOR_ALL', { price })
      : price;
  };

  const press = (seatPress: SeatPress) => {
    const { seat, sectionCode } = seatPress;
    const needsFare = travelerSeats.needsFareUpgrade(seat);
    const needsUpgrade =
      needsFare || (sectionCode === SEAT_TYPES.FIRST_CLASS && premiumCabinOffer.isRequired);
    if (!needsUpgrade || seat.code in selection.travelerIndexBySeat) {
      selection.press({ ...seatPress, seat: travelerSeats.withTravelerPrice(seat) });
    } else if (premiumCabinOffer.isBeingPaid) {
      void showMessage(t('NATIVE_PAYMENT_UNCONFIRMED'), t('NATIVE_PAYMENT_MAY_INCLUDE_CABIN'));
    } else if (needsFare && !premiumCabinOffer.isPurchasable) fareUpgrade.offer(seat);
    else premiumCabinOffer.open();
  };

  const acceptFare = () =>
    confirmPaidSeatLoss({
      cart,
      segmentCodes: leg.getSegmentCodesForSeatmap(),
      onConfirm: fareUpgrade.accept,
    });

  // Do not use `onScroll`: the map also scrolls by itself, to a free seat.
  const scrolling = {
    onTouchMove: premiumCabinOffer.onScroll,
    onWheel: premiumCabinOffer.onScroll,
  };
  return (
    <>
      <View {...scrolling} style={styles.map}>
        <SeatMap
          seatmap={seatmap}
          flightNumber={leg.getSegmentByCode(segmentCode)?.segment.getOperatingFlightNumber() ?? ''}
          getSeatState={travelerSeats.getSeatState}
          onPress={press}
          pressed={selection.pressed?.code}
          scrollToSeat={
            travelerSeats.traveler?.getSegmentChoice(segmentCode)?.getSeatCode() ?? lastSeat
          }
          getSectionPrice={getSectionPrice}
          onShowSection={selection.showSectionPanel}
          restrictionReason={selection.restrictionReason}
        />
      </View>
      {premiumCabinOffer.hasBanner && getSeatmapPremiumCabin(seatmap) === 'ALTIVA' && (
        <AlertNotification
          color="QV_PURPLE"
          icon="SEAT"
          title={t('NATIVE_SEAT_SELECTION_WARNING_UPGRADE_TITLE')}
          subTitle={t('NATIVE_SEAT_SELECTION_WARNING_UPGRADE_SUBTITLE')}
          onAlertPress={premiumCabinOffer.open}
          onPress={premiumCabinOffer.closeBanner}
          style={styles.banner}
        />
      )}
      {fareUpgrade.seat && (
        <SeatmapFareUpgrade
          seatModel={fareUpgrade.seat}
          seatmapModel={seatmap}
          route={`${leg.departureAirportCode} → ${leg.arrivalAirportCode}`}
          totalTravelers={travelerSeats.upgradeCount}
          onConfirm={acceptFare}
          onCancel={fareUpgrade.decline}
        />
      )}
    </>
  );
};

const styles = StyleSheet.create({
  map: { flex: 1 },
  // Covers the map instead of pushing it down, so that no seat moves under the user's finger.
  banner: { position: 'absolute', top: 0, right: 0, left: 0 },
});
