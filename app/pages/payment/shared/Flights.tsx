import { StyleSheet, View } from 'react-native';

import { AmountRow } from '#/components/layout/AmountRow';
import { Text, useTexts } from '#/components/text';
import { handleFormat } from '#/config/dates';
import { MessageFormat } from '#/config/MessageFormat';
import type { CartPNR } from '#/models/cart/CartPNR';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { getFareLook } from '#/models/trips/fareOfFlight';
import { describeDay } from '#/models/trips/flightTimes';
import { getFareTotals, type HeldFares } from '#/models/trips/heldFares';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { useConfig } from '#/store/storeHooks';

import { getPeople, isKnownType, PEOPLE } from './people';

const Leg = ({ leg }: { leg: BookedLegUIModel }) => {
  const t = useTexts();
  const { language, storefront } = useConfig();
  const hourOf = (date: typeof leg.departureDateTime) =>
    handleFormat({ date, storefront, language });
  const flights = leg.segments.map(
    (flight) => `${flight.operatingCarrier} ${flight.operatingFlightCode}`,
  );
  const fares = leg.segments.flatMap((flight) => getFareLook(flight).name ?? []);
  return (
    <View style={styles.leg}>
      <Text variant="strong">
        {`${leg.departureAirportCode} ${hourOf(leg.departureDateTime)} → ${leg.arrivalAirportCode} ${hourOf(leg.arrivalDateTime)}`}
      </Text>
      <Text tone="quiet">
        {[
          describeDay(leg.departureDateTime, language),
          t(
            leg.segments.length > 1
              ? 'NATIVE_BOOKING_FLIGHT_DETAILS_CONNECTING'
              : 'NATIVE_BOOKING_FLIGHT_DETAILS_DIRECT',
          ),
          ...flights,
        ].join(' · ')}
      </Text>
      {fares.length > 0 && <Text>{[...new Set(fares)].map((fare) => t(fare)).join(', ')}</Text>}
    </View>
  );
};

interface Props {
  /** Left out under a heading of the page's own. */
  hasTitle?: boolean;
  pnr: PNRUIModel;
  /** Of the whole trip. */
  cart: CartPNR;
  fares?: HeldFares | null;
}

/** The flights of a whole trip, and what they cost by kind of traveller. */
export const Flights = ({ hasTitle = true, pnr, cart, fares }: Props) => {
  const t = useTexts();
  const people = getPeople(cart);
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
              {isKnownType(paxType) ? t.count(PEOPLE[paxType], people[paxType].length) : paxType}
            </Text>
          }
          amount={<Text variant="strong">{MessageFormat.formatCurrency(total, true)}</Text>}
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
