import { StyleSheet, View } from 'react-native';

import { AlertNotification } from '#/components/overlays/AlertNotification';
import {
  SeatMap,
  type SeatPress,
  type SeatAssignment,
  useSectionPriceFormatter,
} from '#/components/seat-map';
import { getSeatmapPremiumCabin } from '#/components/seat-map/sectionTexts';
import type { StepControl, StepTrip } from '#/components/step';
import { useTranslations } from '#/components/text';
import { showMessage } from '#/config/showMessage';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { SeatmapUIModel } from '#/models/cart/seatmaps';

import { confirmPaidSeatLoss } from '../shared/confirmPaidSeatLoss';
import { SeatmapFareUpgrade } from './SeatmapFareUpgrade';
import { useFareUpgrade } from './useFareUpgrade';
import type { usePremiumCabinOffer } from './usePremiumCabinOffer';
import type { TravelerSeats } from './useTravelerSeats';

interface Props extends Pick<StepTrip, 'cart' | 'leg'> {
  step: StepControl;
  seatAssignment: SeatAssignment<BookedTraveler>;
  travelerSeats: TravelerSeats;
  seatmap: SeatmapUIModel;
  premiumCabinOffer: ReturnType<typeof usePremiumCabinOffer>;
  /** Just given back: its traveller looks for another one beside it, also when the map is read anew. */
  removedSeat?: string;
}

/** The seats of a flight. Those in front are sold to everybody at once. */
export const Cabin = (props: Props) => {
  const {
    step,
    cart,
    leg,
    seatAssignment,
    travelerSeats,
    seatmap,
    premiumCabinOffer,
    removedSeat,
  } = props;
  const { choice } = seatAssignment;
  const { segmentCode } = choice;
  const t = useTranslations();
  const writePrice = useSectionPriceFormatter();
  const fare = useFareUpgrade({ step, cart, leg, seatAssignment, travelerSeats });

  const press = (place: SeatPress) => {
    const { seat } = place;
    if (!travelerSeats.needsFareUpgrade(seat) || seat.code in choice.holders) {
      choice.press({ ...place, seat: travelerSeats.withTravelerPrice(seat) });
    } else if (premiumCabinOffer.isBeingPaid) {
      void showMessage(t('NATIVE_PAYMENT_CONFIRMING'), t('NATIVE_PAYMENT_ERROR_UNKNOWN'));
    } else if (premiumCabinOffer.isPurchasable) premiumCabinOffer.open();
    else fare.offer(seat);
  };

  const acceptFare = () =>
    confirmPaidSeatLoss({ cart, flights: leg.getSegmentCodesForSeatmap(), onConfirm: fare.accept });

  // The map also scrolls by itself, to a free seat.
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
          pressed={choice.pressed?.code}
          shown={
            travelerSeats.traveler?.getSegmentChoice(segmentCode)?.getSeatCode() ?? removedSeat
          }
          getSectionPrice={(code) => writePrice(travelerSeats.sectionPrices.get(code))}
          onShowSection={choice.showSectionPanel}
          restrictedText={choice.restrictedText}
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
      {fare.seat && (
        <SeatmapFareUpgrade
          seatModel={fare.seat}
          seatmapModel={seatmap}
          totalTravelers={travelerSeats.upgradeCount}
          onConfirm={acceptFare}
          onCancel={fare.decline}
        />
      )}
    </>
  );
};

const styles = StyleSheet.create({
  map: { flex: 1 },
  // No seat moves under the finger.
  banner: { position: 'absolute', top: 0, right: 0, left: 0 },
});
