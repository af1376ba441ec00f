import { ScrollView, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import Icon from '#/components/controls/icon/Icon';
import Link from '#/components/controls/link/Link';
import Card from '#/components/layout/card/Card';
import { softShadow } from '#/components/layout/card/softShadow';
import { Route } from '#/components/purchase/Route';
import { getBagName } from '#/models/cart/getBagName';
import { Text, useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { scaleWithFont } from '#/config/theme';
import { getLegRoute } from '#/models/booking/bridgePasses';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { getStorefront } from '#/store/sessionSelectors';

import { type BagCount, countBags } from './bagSummary';
import { Section } from './Section';

interface BagProps {
  bag: BagCount;
  hasInfant: boolean;
}

const useBagTexts = ({ bag, hasInfant }: BagProps) => {
  const { kind, quantity, weight, unit, type, isPerTraveler, isForInfant } = bag;
  const t = useTranslations();
  if (quantity === 0) return { title: t('NATIVE_BOOKING_CONFIRMATION_BAGGAGE_NONE') };
  const title = {
    carryOn: () =>
      weight
        ? t('NATIVE_BOOKING_CONFIRMATION_BAGGAGE_CARRYON_TITLE', { weight: `${weight} ${unit}` })
        : t('NATIVE_CHECKOUT_CART_CARRY_ON_BAG'),
    checked: () =>
      weight
        ? t('NATIVE_BOOKING_CONFIRMATION_BAGGAGE_INCLUDED_TITLE', { weight, unit })
        : t('NATIVE_CHECKOUT_CART_DOCUMENTED_BAG', { baggages: quantity }),
    special: () => getBagName(type) ?? type ?? '',
  }[kind]();
  const totalLabel = isForInfant
    ? t('NATIVE_BOOKING_CONFIRMATION_BAGGAGE_OF_INFANT')
    : t('NATIVE_BOOKING_CONFIRMATION_BAGGAGE_IN_TOTAL');
  const perTravelerLabel = hasInfant
    ? t('NATIVE_BOOKING_CONFIRMATION_BAGGAGE_PER_ADULT_OR_CHILD')
    : t('NATIVE_BOOKING_CONFIRMATION_BAGGAGE_PER_PAX_TITLE');
  return {
    amount: `× ${quantity}`,
    scope: isPerTraveler ? perTravelerLabel : totalLabel,
    title,
    description:
      kind === 'special' ? t('NATIVE_BOOKING_CONFIRMATION_SPECIAL_BAGGAGE_WEIGHT') : undefined,
  };
};

const Bag = (props: BagProps) => {
  const { amount, scope, title, description } = useBagTexts(props);
  return (
    <Card accessible padding={12} style={[softShadow, styles.bag]}>
      <View style={styles.row}>
        <Icon
          name={props.bag.kind === 'carryOn' ? 'LUGGAGE' : 'MY_TRIPS_BAG'}
          color="QV_BRAND_BLUE"
          size={23}
          lineHeight={35}
        />
        {amount && <Text variant="title">{amount}</Text>}
        <Text variant="caption" tone="secondary" style={styles.scope}>
          {scope}
        </Text>
      </View>
      <Text>{title}</Text>
      {description && (
        <Text variant="caption" tone="secondary">
          {description}
        </Text>
      )}
    </Card>
  );
};

interface Props {
  cart: BookingShoppingCartUIModel;
  trip?: PNRUIModel | null;
  onAdd?: () => Promise<unknown>;
  isAdding: boolean;
}

export const Bags = ({ cart, trip, onAdd, isAdding }: Props) => {
  const t = useTranslations();
  const storefront = useSelector(getStorefront);
  const legs = cart.fareChoices?.collection.toArray() ?? [];
  const hasInfant = (cart.getTravelersCollection() ?? []).some(
    ({ paxType }) => paxType === 'INFANT',
  );
  const openRules = () => NavigationService.showModal({ screen: ScreenNames.BAGGAGE_POLICY });
  return (
    <Section title={t('NATIVE_BOOKING_CONFIRMATION_BAGGAGE')}>
      {legs.map(({ segments }, leg) => (
        <View key={leg} style={styles.leg}>
          <Route {...getLegRoute(cart, leg)} />
          <ScrollView
            horizontal
            showsHorizontalScrollIndicator={false}
            style={styles.scrollView}
            contentContainerStyle={styles.bags}
          >
            {countBags({ cart, trip, storefront }, segments?.legCode ?? '').map((bag, index) => (
              <Bag key={index} bag={bag} hasInfant={hasInfant} />
            ))}
          </ScrollView>
        </View>
      ))}
      {onAdd && (
        <ButtonGeneral
          requireInternet
          type="outline"
          color="QV_LIGHT_BLUE"
          isLoading={isAdding}
          onPress={onAdd}
        >
          {t('NATIVE_CHECKIN_ADD_BAGS')}
        </ButtonGeneral>
      )}
      <Link onPress={openRules}>{t('NATIVE_BOOKING_BAGGAGE_RULES_TITLE')}</Link>
    </Section>
  );
};

const styles = StyleSheet.create({
  leg: { gap: 8 },
  scrollView: { marginHorizontal: -16, marginVertical: -12 },
  bags: { flexGrow: 1, gap: 8, paddingHorizontal: 16, paddingVertical: 12 },
  bag: { flexGrow: 1, width: scaleWithFont(144), gap: 4 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  scope: { flex: 1 },
});
