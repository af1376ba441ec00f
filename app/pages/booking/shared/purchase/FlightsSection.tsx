import { StyleSheet, View } from 'react-native';

import { Route } from '#/components/purchase/Route';
import { Text, useTranslations } from '#/components/text';
import { handleFormat } from '#/config/dates';
import { toDate } from '#/config/dates/dateLibrary';
import { getDisplayAirportCode } from '#/models/booking/bridgePasses';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import type { FareChoiceUIModel } from '#/models/booking/FareChoiceUIModel';
import { getTotalWithoutTaxes } from '#/models/booking/flightTotals';
import { Leg } from '#/models/booking/Leg';
import { getLegDetails } from '#/models/booking/legDetails';
import { formatDay } from '#/models/trips/flightTimes';
import { useConfig } from '#/store/storeHooks';

import { useGenerateTitles } from '../fares';
import { BridgeTimesNote } from './BridgeTimesNote';
import { PriceLine } from './PassengerPriceBreakdown';

interface LegProps {
  cart: BookingShoppingCartUIModel;
  choice: FareChoiceUIModel;
  legIndex: number;
}

const SelectedLeg = ({ cart, choice, legIndex }: LegProps) => {
  const t = useTranslations();
  const { storefront, language } = useConfig();
  const segments = choice.segments?.collection ?? [];
  const flights = segments.filter((segment) => !segment.isTJXSegment());
  const [first] = segments;
  const last = segments.at(-1);
  const { cartTitle } = useGenerateTitles({
    segments,
    fareType: choice.legFare?.fareType ?? '',
  });
  const formatEndpoint = (code?: string | null, time?: string | null) =>
    `${getDisplayAirportCode(code, cart, legIndex)} ${handleFormat({ date: time ?? undefined, storefront, language })}`;
  const isDirect = flights.length <= 1;
  const leg = Leg.create({ segments: choice.segments });
  const { arrivalDayOffset } = getLegDetails(leg);
  const dayOffsetText =
    arrivalDayOffset > 0 ? ` ${t.plural('NATIVE_DAYS_LATER', arrivalDayOffset)}` : '';
  return (
    <View style={styles.leg}>
      <Route
        from={formatEndpoint(first?.departureAirport, first?.departureDateTime)}
        to={`${formatEndpoint(last?.arrivalAirport, last?.arrivalDateTime)}${dayOffsetText}`}
      />
      <Text tone="secondary">
        {[
          formatDay(toDate(first?.departureDateTime ?? undefined), language),
          t(
            isDirect
              ? 'NATIVE_BOOKING_FLIGHT_DETAILS_DIRECT'
              : 'NATIVE_BOOKING_FLIGHT_DETAILS_CONNECTING',
          ),
          ...(isDirect ? flights.map((flight) => flight.getOperatingFlightNumber()) : []),
        ].join(' · ')}
      </Text>
      {!isDirect &&
        flights.map((flight) => (
          <Text key={flight.segmentCode} variant="caption" tone="secondary">
            {`${flight.getOperatingFlightNumber()}  ${flight.departureAirport} → ${flight.arrivalAirport}`}
          </Text>
        ))}
      <BridgeTimesNote {...{ cart, leg, legIndex }} />
      <Text>{cartTitle}</Text>
    </View>
  );
};

interface Props {
  cart: BookingShoppingCartUIModel;
}

export const FlightsSection = ({ cart }: Props) => {
  const t = useTranslations();
  const choices = cart.fareChoices?.collection.toArray() ?? [];
  const total = getTotalWithoutTaxes(choices);
  const crossesBridge = choices
    .at(-1)
    ?.segments?.collection.some((segment) => segment.isTJXSegment());
  return (
    <>
      {choices.map((choice, legIndex) => (
        <SelectedLeg key={legIndex} {...{ cart, choice, legIndex }} />
      ))}
      {crossesBridge && (
        <Text>
          {t(
            choices.length > 1
              ? 'NATIVE_BOOKING_CART_ZIV_PASS_TITLE_ROUND_TRIP'
              : 'NATIVE_BOOKING_CART_ZIV_PASS_TITLE',
          )}
        </Text>
      )}
      {total > 0 && (
        <PriceLine
          variant="strong"
          name={`${t('NATIVE_BOOKING_ITINERARY_PRICE')} ${t('NATIVE_BOOKING_BASE_FARE_PRICE')}`}
          amount={total}
          currencyCode={cart.getCurrencyCode()}
        />
      )}
    </>
  );
};

const styles = StyleSheet.create({ leg: { gap: 2 } });
