import { StyleSheet, View } from 'react-native';

import Card from '#/components/layout/card/Card';
import { flexWithMinTextWidth } from '#/components/layout/flexWithMinTextWidth';
import { Text, useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { BaggageAllowance } from '#/models/booking/baggageAllowance';
import type { BaggageAncillaryOfferUIModel } from '#/models/booking/bookingOffers';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { useConfig } from '#/store/storeHooks';

import type { BaggageModalTypeEnum } from './bags/bagSelection';
import { formatIncludedBagWeight } from './bags/weights';
import { BookingAncillaryBox } from './BookingAncillaryBox';
import { hasTwoBagBoxes } from './ancillaryBoxes';

interface Props {
  offer: BaggageAncillaryOfferUIModel;
  cart: BookingShoppingCartUIModel;
}

const getMaxWeight = (allowance: BaggageAllowance | null): number =>
  allowance?.checkedWeightCollection?.[0]?.checkedMaxWeight ?? 0;

/** Counts the bags of all travelers on the leg that includes the fewest. */
const useIncludedBags = (cart: BookingShoppingCartUIModel): string | undefined => {
  const t = useTranslations();
  const { storefront } = useConfig();
  const travelers = cart.getNonInfantTravelersCollection() ?? [];
  const legs = travelers[0]?.freeBaggageAllowancePerLegsArray ?? [];
  // The lightest allowance applies on every leg.
  const [lightest = null] = legs
    .map(({ freeBaggageAllowance }) => freeBaggageAllowance)
    .sort((a, b) => getMaxWeight(a) - getMaxWeight(b));
  const weight = formatIncludedBagWeight(lightest, false, storefront);
  const count = Math.min(
    ...legs.map(({ legCode }) =>
      travelers.reduce(
        (sum, traveler) =>
          sum + (traveler.getFreeBaggageAllowanceForLeg(legCode ?? '')?.checked ?? 0),
        0,
      ),
    ),
  );
  return count && weight ? `${t('NATIVE_BOOKING_CART_INCLUDED')}: ${count} × ${weight}` : undefined;
};

export const BagBoxes = ({ offer, cart }: Props) => {
  const t = useTranslations();
  const note = useIncludedBags(cart);
  const open = (type: BaggageModalTypeEnum) =>
    NavigationService.showModal({
      screen: ScreenNames.BOOKING_ANCILLARIES_BOOKING_MODAL_BAGGAGE,
      title: t(`NATIVE_BOOKING_ANCILLARIES_${type}_MODAL_TITLE`),
      topBarTransparent: true,
      passProps: { ancillary: offer, type },
    });
  if (!hasTwoBagBoxes(offer, cart)) {
    return (
      <BookingAncillaryBox {...{ offer, cart, note }} onOpen={() => open('DOCUMENTED_BAGGAGE')} />
    );
  }
  return (
    <Card padding={0}>
      <View style={styles.texts}>
        <Text variant="title" level={2}>
          {t('NATIVE_BOOKING_ANCILLARIES_BAGGAGE_TITLE')}
        </Text>
        <Text tone="secondary">{t('NATIVE_BOOKING_BAGGAGE_OFFER_TITLE')}</Text>
      </View>
      <View style={styles.boxes}>
        <View style={flexWithMinTextWidth}>
          <BookingAncillaryBox
            {...{ offer, cart }}
            type="CARRY_ON_BAGGAGE"
            title={t('NATIVE_BOOKING_BAGGAGE_HAND_HELD_TITLE')}
            onOpen={() => open('CARRY_ON_BAGGAGE')}
          />
        </View>
        <View style={flexWithMinTextWidth}>
          <BookingAncillaryBox
            {...{ offer, cart, note }}
            type="DOCUMENTED_BAGGAGE"
            title={t('NATIVE_BOOKING_BAGGAGE_DOCUMENT_TITLE')}
            onOpen={() => open('DOCUMENTED_BAGGAGE')}
          />
        </View>
      </View>
    </Card>
  );
};

const styles = StyleSheet.create({
  texts: { gap: 4, padding: 16 },
  boxes: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
});
