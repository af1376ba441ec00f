import { StyleSheet, View } from 'react-native';

import { getUpgradeName } from '#/components/purchase/getUpgradeName';
import { SummaryItem } from '#/components/purchase/SummaryItem';
import { getDrawingType } from '#/components/seat-map/aircraft';
import { Text, useTranslations } from '#/components/text';
import { BookingSegmentUIModel } from '#/models/booking/BookingSegmentUIModel';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { formatSegmentRoute } from '#/models/booking/bridgePasses';
import type { FareChoiceUIModel } from '#/models/booking/FareChoiceUIModel';
import type { BookingTravelerUIModel } from '#/models/booking/BookingTravelerUIModel';
import { getSeatChoicePrice } from '#/models/booking/seatPrices';
import type { SegmentChoiceUIModel } from '#/models/booking/SegmentChoiceUIModel';

import { generateSetText } from './generateSetText';

interface Props {
  cart: BookingShoppingCartUIModel;
}

const getSeatName = ({ seat }: SegmentChoiceUIModel, choice: FareChoiceUIModel, code: string) =>
  seat && 'type' in seat && seat.type
    ? getUpgradeName(String(seat.type))
    : generateSetText({
        segments: choice.segments?.collection ?? [],
        segmentCode: code,
        fareType: choice.legFare?.fareType ?? '',
      });

export const SeatsSection = ({ cart }: Props) => {
  const t = useTranslations();
  const travelers = cart.getNonInfantTravelersCollection() ?? [];
  return cart.fareChoices?.getSegmentsForBookingCartSeats().map(({ segmentCode, leg }) => {
    const code = segmentCode ?? '';
    const choice = cart.fareChoices?.collection.get(leg);
    const getSeatCode = (traveler: BookingTravelerUIModel) =>
      traveler.getSegmentChoiceBySegmentCode(code)?.getSeatCode();
    const flight = choice?.segments?.collection.find((segment) => segment.segmentCode === code);
    // If a flight has no seat map, check-in assigns no seat either.
    const hasMap =
      flight !== undefined &&
      !BookingSegmentUIModel.isCodeshare(flight) &&
      getDrawingType(flight.aircraftType) !== undefined;
    return (
      <View key={code} style={styles.flight}>
        <Text variant="strong">{formatSegmentRoute(code, cart)}</Text>
        {travelers.map((traveler) => {
          if (!getSeatCode(traveler)) {
            return (
              <SummaryItem
                key={traveler.indexId}
                title={t(
                  hasMap ? 'NATIVE_BOOKING_SEAT_AT_CHECK_IN' : 'NATIVE_BOOKING_SEAT_AT_AIRPORT',
                )}
                subtitle={traveler.getTravelerName()}
                isIncluded={false}
              />
            );
          }
          const segmentChoice = traveler.getSegmentChoiceBySegmentCode(code);
          const seatType = segmentChoice && choice && getSeatName(segmentChoice, choice, code);
          const details =
            seatType &&
            t('NATIVE_BOOKING_CONFIRMATION_SUMMARY_SEATS_DETAILS', { seats: 1, seatType });
          return (
            <SummaryItem
              key={traveler.indexId}
              title={`${details || ''} (${getSeatCode(traveler)})`.trim()}
              subtitle={traveler.getTravelerName()}
              price={getSeatChoicePrice(traveler, segmentChoice)}
              currencyCode={cart.getCurrencyCode()}
            />
          );
        })}
      </View>
    );
  });
};

const styles = StyleSheet.create({ flight: { gap: 6 } });
