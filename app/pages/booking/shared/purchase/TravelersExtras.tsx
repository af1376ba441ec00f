import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { Route } from '#/components/purchase/Route';
import { SummaryItem } from '#/components/purchase/SummaryItem';
import { Text, useTexts } from '#/components/text';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { showAirport } from '#/models/booking/bridgePasses';
import type { BookingTravelerUIModel } from '#/models/booking/BookingTravelerUIModel';
import type { RootState } from '#/store/asyncActions';
import { getStorefront } from '#/store/sessionSelectors';

import { type ExtraLine, type ExtraNames, getExtras } from './extraLines';
import { useExtraTexts } from './useExtraTexts';

interface Props {
  cart: BookingShoppingCartUIModel;
  /** Bags of one kind are one line. */
  joinsBags?: boolean;
}

interface OfTravelerProps extends Props {
  traveler: BookingTravelerUIModel;
  names: ExtraNames;
}

const OfTraveler = (props: OfTravelerProps) => {
  const { cart, traveler, joinsBags = false, names } = props;
  const t = useTexts();
  const storefront = useSelector(getStorefront);
  const offers = useSelector(({ booking }: RootState) => booking.ancillaries?.collection) ?? [];
  const extras = getExtras(traveler, { offers, storefront, cart, names, joinsBags });
  const { ofTrip, ofLegs, hasBought } = extras;
  const draw = ({ name, detail, price }: ExtraLine, place: number) => (
    <SummaryItem
      key={place}
      title={name}
      subtitle={detail}
      price={price}
      currencyCode={cart.getCurrencyCode()}
    />
  );
  return (
    <View style={styles.traveler}>
      <Text variant="strong">{traveler.getTravelerName()}</Text>
      {ofTrip.map(draw)}
      {ofLegs.map(
        ({ legCode, lines }, leg) =>
          lines.length > 0 && (
            <View key={legCode} style={styles.leg}>
              <Route
                from={showAirport(cart.getOriginByLegIndex(leg), cart, leg)}
                to={showAirport(cart.getDestinationByLegIndex(leg), cart, leg)}
              />
              {lines.map(draw)}
            </View>
          ),
      )}
      {!hasBought && <Text tone="quiet">{t('NATIVE_BOOKING_NO_EXTRAS')}</Text>}
    </View>
  );
};

/** What each traveller takes along. */
export const TravelersExtras = (props: Props) => {
  const names = Object.fromEntries(useExtraTexts().map(({ type, headline }) => [type, headline]));
  return props.cart
    .getTravelersCollection()
    ?.map((traveler) => <OfTraveler key={traveler.indexId} {...{ ...props, traveler, names }} />);
};

const styles = StyleSheet.create({ traveler: { gap: 8 }, leg: { gap: 6 } });
