import { StyleSheet, View } from 'react-native';

import { AmountRow } from '#/components/layout/amount-row';
import { Text, useTexts } from '#/components/text';
import { handleFormat } from '#/config/dates';
import { MessageFormat } from '#/config/MessageFormat';
import type { CartPNR } from '#/models/cart/CartPNR';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { describeDay } from '#/models/trips/flightTimes';
import { getFareTotals, type HeldFares } from '#/models/trips/heldFares';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { useConfig } from '#/store/storeHooks';

const Leg = ({ leg }: { leg: BookedLegUIModel }) => {
  const { language, storefront } = useConfig();
  const hourOf = (date: typeof leg.departureDateTime) =>
    handleFormat({ date, storefront, language });
  const flights = leg.segments.map(
    (flight) => `${flight.operatingCarrier} ${flight.operatingFlightCode}`,
  );
  return (
    <View style={styles.leg}>
      <Text variant="strong">
        {`${leg.departureAirportCode} ${hourOf(leg.departureDateTime)} → ${leg.arrivalAirportCode} ${hourOf(leg.arrivalDateTime)}`}
      </Text>
      <Text tone="quiet">
        {[describeDay(leg.departureDateTime, language), ...flights].join(' · ')}
      </Text>
    </View>
  );
};

const PEOPLE = {
  ADULT: 'NATIVE_NUMBER_OF_ADULTS',
  CHILD: 'NATIVE_NUMBER_OF_CHILDREN',
  INFANT: 'NATIVE_NUMBER_OF_INFANTS',
} as const;

const isKnownType = (paxType: string): paxType is keyof typeof PEOPLE => paxType in PEOPLE;

interface Props {
  pnr: PNRUIModel;
  /** Of the whole trip. */
  cart: CartPNR;
  fares?: HeldFares | null;
}

/** The flights of a whole trip, and what they cost by kind of traveller. */
export const Flights = ({ pnr, cart, fares }: Props) => {
  const t = useTexts();
  const travelers = cart.getAllTravelers();
  const count = (type: string) =>
    travelers.count(
      ({ paxType, hasInfant }) => paxType === type || (type === 'INFANT' && hasInfant),
    );
  return (
    <View>
      <Text level={2} variant="title" style={styles.title}>
        {t('NATIVE_BOOKING_CART_STEP_TITLE_FLIGHTS')}
      </Text>
      {pnr.getAllLegs().map((leg) => (
        <Leg key={leg.legCode} leg={leg} />
      ))}
      {getFareTotals(fares).map(({ paxType, total }) => (
        <AmountRow
          key={paxType}
          name={
            <Text>{isKnownType(paxType) ? t.count(PEOPLE[paxType], count(paxType)) : paxType}</Text>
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
