import { StyleSheet, View } from 'react-native';

import { AlertNotification } from '#/components/overlays/AlertNotification';
import { SeatMap, type SeatPress, type Seating, usePriceLine } from '#/components/seat-map';
import { cabinOf } from '#/components/seat-map/sectionTexts';
import type { StepControl, StepTrip } from '#/components/step';
import { useTexts } from '#/components/text';
import { showMessage } from '#/config/showMessage';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { SeatmapUIModel } from '#/models/cart/seatmaps';

import { askBeforeMove } from '../shared/askBeforeMove';
import { SeatmapFareUpgrade } from './SeatmapFareUpgrade';
import { useFareUpgrade } from './useFareUpgrade';
import type { useFrontOffer } from './useFrontOffer';
import type { Party } from './useParty';

interface Props extends Pick<StepTrip, 'cart' | 'leg'> {
  step: StepControl;
  seating: Seating<BookedTraveler>;
  party: Party;
  seatmap: SeatmapUIModel;
  front: ReturnType<typeof useFrontOffer>;
  /** Just given back: its traveller looks for another one beside it, also when the map is read anew. */
  leftSeat?: string;
}

/** The seats of a flight. Those in front are sold to everybody at once. */
export const Cabin = (props: Props) => {
  const { step, cart, leg, seating, party, seatmap, front, leftSeat } = props;
  const { choice } = seating;
  const { segmentCode } = choice;
  const t = useTexts();
  const writePrice = usePriceLine();
  const fare = useFareUpgrade({ step, cart, leg, seating, party });

  const press = (place: SeatPress) => {
    const { seat } = place;
    if (!party.bringsFare(seat) || seat.code in choice.holders) {
      choice.press({ ...place, seat: party.seatFor(seat) });
    } else if (front.isBeingPaid) {
      void showMessage(t('NATIVE_PAYMENT_CONFIRMING'), t('NATIVE_PAYMENT_ERROR_UNKNOWN'));
    } else if (front.isOnSale) front.open();
    else fare.offer(seat);
  };

  const acceptFare = () =>
    askBeforeMove({ cart, flights: leg.getSegmentCodesForSeatmap(), onYes: fare.accept });

  // The map also scrolls by itself, to a free seat.
  const scrolling = { onTouchMove: front.onScroll, onWheel: front.onScroll };
  return (
    <>
      <View {...scrolling} style={styles.map}>
        <SeatMap
          seatmap={seatmap}
          flightNumber={leg.getSegmentByCode(segmentCode)?.segment.getOperatingFlightNumber() ?? ''}
          stateOf={party.stateOf}
          onPress={press}
          pressed={choice.pressed?.code}
          shown={party.traveler?.getSegmentChoice(segmentCode)?.getSeatCode() ?? leftSeat}
          priceOf={(code) => writePrice(party.sectionPrices.get(code))}
          onShowSection={choice.showAbout}
          barredText={choice.barredText}
        />
      </View>
      {front.hasBanner && cabinOf(seatmap) === 'ALTIVA' && (
        <AlertNotification
          color="QV_PURPLE"
          icon="SEAT"
          title={t('NATIVE_SEAT_SELECTION_WARNING_UPGRADE_TITLE')}
          subTitle={t('NATIVE_SEAT_SELECTION_WARNING_UPGRADE_SUBTITLE')}
          onAlertPress={front.open}
          onPress={front.closeBanner}
          style={styles.banner}
        />
      )}
      {fare.seat && (
        <SeatmapFareUpgrade
          seatModel={fare.seat}
          seatmapModel={seatmap}
          totalTravelers={party.movers}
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
