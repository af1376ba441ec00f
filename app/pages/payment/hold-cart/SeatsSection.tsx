import { StyleSheet, View } from 'react-native';

import { getUpgradeName } from '#/components/purchase/getUpgradeName';
import { Route } from '#/components/purchase/Route';
import { SummaryItem } from '#/components/purchase/SummaryItem';
import { Text, useTranslations } from '#/components/text';
import type { CartPNR } from '#/models/cart/CartPNR';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';

import { getNameWithInfant } from '../shared/travelers';

export const SeatsSection = ({ pnr, cart }: { pnr: PNRUIModel; cart: CartPNR }) => {
  const t = useTranslations();
  const travelers = cart.getAllTravelers().toArray();
  const flights = pnr.getAllLegs().flatMap(({ segments }) => segments);
  const seated = flights.map((flight) => ({
    flight,
    seats: travelers.flatMap((traveler) => {
      const choice = traveler.seats().find((seat) => seat.segmentCode === flight.segmentCode);
      return choice?.getSeatCode() ? [{ traveler, choice }] : [];
    }),
  }));
  if (seated.every(({ seats }) => seats.length === 0))
    return <Text tone="secondary">{t('NATIVE_HELD_CART_NO_SEATS')}</Text>;
  return seated.map(({ flight, seats }) => (
    <View key={flight.segmentCode} style={styles.flight}>
      <Route from={flight.departureAirport ?? ''} to={flight.arrivalAirport ?? ''} />
      {seats.map(({ traveler, choice }) => {
        const { total, currencyCode } = choice.getUpgradeCurrencyTotal();
        const type = choice.seat && 'type' in choice.seat ? String(choice.seat.type) : '';
        return (
          <SummaryItem
            key={traveler.id}
            title={getNameWithInfant(traveler)}
            subtitle={[choice.getSeatCode(), getUpgradeName(type)].filter(Boolean).join(' · ')}
            price={total}
            currencyCode={currencyCode}
          />
        );
      })}
    </View>
  ));
};

const styles = StyleSheet.create({ flight: { gap: 6 } });
