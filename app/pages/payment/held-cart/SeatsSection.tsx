import { StyleSheet, View } from 'react-native';

import { nameUpgrade } from '#/components/purchase/nameUpgrade';
import { Route } from '#/components/purchase/Route';
import { SummaryItem } from '#/components/purchase/SummaryItem';
import { Text, useTexts } from '#/components/text';
import type { CartPNR } from '#/models/cart/CartPNR';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';

import { nameWithInfant } from '../shared/people';

/** Who sits where on each flight, where seats have been chosen. */
export const SeatsSection = ({ pnr, cart }: { pnr: PNRUIModel; cart: CartPNR }) => {
  const t = useTexts();
  const travelers = cart.getAllTravelers().toArray();
  const flights = pnr.getAllLegs().flatMap(({ segments }) => segments);
  const seated = flights.flatMap(({ segmentCode, departureAirport, arrivalAirport }) => {
    const seats = travelers.flatMap((traveler) => {
      const choice = traveler.seats().find((one) => one.segmentCode === segmentCode);
      return choice?.getSeatCode() ? [{ traveler, choice }] : [];
    });
    return seats.length > 0 ? [{ segmentCode, departureAirport, arrivalAirport, seats }] : [];
  });
  if (seated.length === 0) return <Text tone="quiet">{t('NATIVE_HELD_CART_NO_SEATS')}</Text>;
  return seated.map(({ segmentCode, departureAirport, arrivalAirport, seats }) => (
    <View key={segmentCode} style={styles.flight}>
      <Route from={departureAirport ?? ''} to={arrivalAirport ?? ''} />
      {seats.map(({ traveler, choice }) => {
        const { total, currencyCode } = choice.getUpgradeCurrencyTotal();
        const type = choice.seat && 'type' in choice.seat ? String(choice.seat.type) : '';
        return (
          <SummaryItem
            key={traveler.id}
            title={[choice.getSeatCode(), nameUpgrade(type)].filter(Boolean).join(' · ')}
            subtitle={nameWithInfant(traveler)}
            price={total}
            currencyCode={currencyCode}
          />
        );
      })}
    </View>
  ));
};

const styles = StyleSheet.create({ flight: { gap: 6 } });
