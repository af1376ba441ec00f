import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { Route } from '#/components/purchase/Route';
import { SummaryItem } from '#/components/purchase/SummaryItem';
import { Text, useTranslations } from '#/components/text';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { getLegRoute } from '#/models/booking/bridgePasses';
import type { BookingTravelerUIModel } from '#/models/booking/BookingTravelerUIModel';
import type { RootState } from '#/store/asyncActions';
import { getStorefront } from '#/store/sessionSelectors';

import { type ExtraLine, type ExtraNames, getExtraLines } from './extraLines';
import { useExtraTexts } from './useExtraTexts';

interface Props {
  cart: BookingShoppingCartUIModel;
  isReceipt?: boolean;
}

interface TravelerSectionProps extends Props {
  traveler: BookingTravelerUIModel;
  names: ExtraNames;
}

const TravelerSection = (props: TravelerSectionProps) => {
  const { cart, traveler, isReceipt = false, names } = props;
  const t = useTranslations();
  const storefront = useSelector(getStorefront);
  const offers = useSelector(({ booking }: RootState) => booking.ancillaries?.collection) ?? [];
  const extras = getExtraLines(traveler, { offers, storefront, cart, names, isReceipt });
  const { tripLines, linesByLeg, hasPurchases } = extras;
  const renderLine = ({ name, detail, price }: ExtraLine, index: number) => (
    <SummaryItem
      key={index}
      title={name}
      subtitle={detail}
      price={price}
      currencyCode={cart.getCurrencyCode()}
    />
  );
  return (
    <View style={styles.traveler}>
      <Text variant="strong">{traveler.getTravelerName()}</Text>
      {tripLines.map(renderLine)}
      {linesByLeg.map(
        ({ legCode, lines }, leg) =>
          lines.length > 0 && (
            <View key={legCode} style={styles.leg}>
              <Route {...getLegRoute(cart, leg)} />
              {lines.map(renderLine)}
            </View>
          ),
      )}
      {!hasPurchases && <Text tone="secondary">{t('NATIVE_BOOKING_NO_EXTRAS')}</Text>}
    </View>
  );
};

export const TravelersExtras = (props: Props) => {
  const names = Object.fromEntries(useExtraTexts().map(({ type, headline }) => [type, headline]));
  return props.cart
    .getTravelersCollection()
    ?.map((traveler) => (
      <TravelerSection key={traveler.indexId} {...{ ...props, traveler, names }} />
    ));
};

const styles = StyleSheet.create({ traveler: { gap: 8 }, leg: { gap: 6 } });
