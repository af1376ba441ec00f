import { StyleSheet, View } from 'react-native';

import { AmountRow } from '#/components/layout/AmountRow';
import { PASSENGER_COUNT_TEXTS } from '#/components/purchase/getPassengersDescription';
import { Text, useTranslations } from '#/components/text';
import { handleFormat } from '#/config/dates';
import { MessageFormat } from '#/config/MessageFormat';
import type { TranslationKey } from '#/config/texts/translationKeys';
import type { CartPNR } from '#/models/cart/CartPNR';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { getFlightFareStyle, isFlexible } from '#/models/trips/flightFare';
import { formatDay } from '#/models/trips/flightTimes';
import { getFareTotals, type HoldFares } from '#/models/trips/holdFares';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import type { SegmentUIModel } from '#/models/trips/SegmentUIModel';
import { useConfig } from '#/store/storeHooks';

import { getTravelerNamesByType, isPassengerType } from './travelers';

const FLEXIBLE: Partial<Record<TranslationKey, TranslationKey>> = {
  NATIVE_FLIGHT_DETAIL_FARE_CLASSIC: 'NATIVE_FLIGHT_DETAIL_FARE_CLASSIC_FLEX',
  NATIVE_FLIGHT_DETAIL_FARE_DAZAVI: 'NATIVE_FLIGHT_DETAIL_FARE_DAZAVI_FLEX',
  NATIVE_FLIGHT_DETAIL_FARE_ALTIVA: 'NATIVE_FLIGHT_DETAIL_FARE_ALTIVA_FLEX',
  NATIVE_FLIGHT_DETAIL_FARE_ALTIVAONE: 'NATIVE_FLIGHT_DETAIL_FARE_ALTIVA_FLEX',
  NATIVE_FLIGHT_DETAIL_FARE_ALTIVALIGHT: 'NATIVE_FLIGHT_DETAIL_FARE_ALTIVA_FLEX',
};

const getFareNameKey = (flight: SegmentUIModel): TranslationKey | undefined => {
  const { name } = getFlightFareStyle(flight);
  return (name && isFlexible(flight) && FLEXIBLE[name]) || name;
};

const Leg = ({ leg }: { leg: BookedLegUIModel }) => {
  const t = useTranslations();
  const { language, storefront } = useConfig();
  const hourOf = (date: typeof leg.departureDateTime) =>
    handleFormat({ date, storefront, language });
  const hasConnection = leg.segments.length > 1;
  const fares = new Set(leg.segments.flatMap((flight) => getFareNameKey(flight) ?? []));
  return (
    <View style={styles.leg}>
      <Text variant="strong">
        {`${hourOf(leg.departureDateTime)} ${leg.departureAirportCode} → ${leg.arrivalAirportCode} ${hourOf(leg.arrivalDateTime)}`}
      </Text>
      <Text tone="secondary">
        {[
          formatDay(leg.departureDateTime, language),
          t(
            hasConnection
              ? 'NATIVE_BOOKING_FLIGHT_DETAILS_CONNECTING'
              : 'NATIVE_BOOKING_FLIGHT_DETAILS_DIRECT',
          ),
        ].join(' · ')}
      </Text>
      {leg.segments.map((flight) => (
        <View key={flight.segmentCode}>
          <Text>{`${flight.operatingCarrier} ${flight.operatingFlightCode}`}</Text>
          {hasConnection && (
            <Text variant="caption" tone="secondary">
              {`${flight.departureAirport} → ${flight.arrivalAirport}`}
            </Text>
          )}
        </View>
      ))}
      {fares.size > 0 && (
        <Text>
          {[...fares]
            .map((fare) => t(fare))
            .reduce((firstFare, secondFare) => t('NATIVE_FARE_TYPE', { firstFare, secondFare }))}
        </Text>
      )}
    </View>
  );
};

interface Props {
  hasTitle?: boolean;
  pnr: PNRUIModel;
  cart: CartPNR;
  fares?: HoldFares | null;
}

export const Flights = ({ hasTitle = true, pnr, cart, fares }: Props) => {
  const t = useTranslations();
  const namesByType = getTravelerNamesByType(cart);
  return (
    <View>
      {hasTitle && (
        <Text level={2} variant="title" style={styles.title}>
          {t('NATIVE_BOOKING_CART_STEP_TITLE_FLIGHTS')}
        </Text>
      )}
      {pnr.getAllLegs().map((leg) => (
        <Leg key={leg.legCode} leg={leg} />
      ))}
      {getFareTotals(fares).map(({ paxType, total }) => (
        <AmountRow
          key={paxType}
          name={
            <Text>
              {isPassengerType(paxType)
                ? t.plural(PASSENGER_COUNT_TEXTS[paxType], namesByType[paxType].length)
                : paxType}
            </Text>
          }
          amount={
            <Text variant="strong">
              {MessageFormat.formatCurrency(total, { alwaysShowsCents: true })}
            </Text>
          }
          style={styles.fare}
        />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  title: { marginBottom: 8 },
  leg: { paddingVertical: 6 },
  fare: { paddingVertical: 6 },
});
