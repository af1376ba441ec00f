import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general';
import { Icon } from '#/components/controls/icon';
import { Link } from '#/components/controls/link';
import { Text, useTexts } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import TranslateManager from '#/config/TranslateManager';
import { showAirport } from '#/models/booking/bridgePasses';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { baggageTypeOptions } from '#/models/cart/ancillaryTypes';
import { getStorefront } from '#/store/sessionSelectors';

import { Route } from '#/components/purchase/Route';
import { type BagCount, countBags } from './bagSummary';
import { Section } from './Section';

const nameSpecial = (type = ''): string =>
  TranslateManager.find(`TRANSACT_${baggageTypeOptions[type]}`) ?? type;

/** As the fares and the extras show them. */
const ICONS = {
  carryOn: 'UPGRADE_CARRY_ON',
  checked: 'LUGGAGE',
  special: 'SPECIAL_BAGGAGE',
} as const;

const Bag = ({ kind, quantity, weight, unit, type, isEach }: BagCount) => {
  const t = useTexts();
  const name = {
    carryOn: () =>
      t('NATIVE_BOOKING_CONFIRMATION_BAGGAGE_CARRYON_TITLE', { weight: `${weight} ${unit}` }),
    checked: () => t('NATIVE_BOOKING_CONFIRMATION_BAGGAGE_INCLUDED_TITLE', { weight, unit }),
    special: () => nameSpecial(type),
  }[kind];
  return (
    <View style={styles.bag}>
      <Icon name={ICONS[kind]} color="QV_LIGHT_BLUE" size={20} lineHeight={24} />
      <View style={styles.words}>
        {quantity === 0 ? (
          <Text>{t('NATIVE_BOOKING_CONFIRMATION_BAGGAGE_NONE')}</Text>
        ) : (
          <>
            <Text>{`${quantity} × ${name()}`}</Text>
            <Text variant="caption" tone="quiet">
              {t(
                isEach
                  ? 'NATIVE_BOOKING_CONFIRMATION_BAGGAGE_PER_PAX_TITLE'
                  : 'NATIVE_BOOKING_CONFIRMATION_BAGGAGE_IN_TOTAL',
              )}
              {kind === 'special' &&
                ` · ${t('NATIVE_BOOKING_CONFIRMATION_SPECIAL_BAGGAGE_WEIGHT')}`}
            </Text>
          </>
        )}
      </View>
    </View>
  );
};

interface Props {
  cart: BookingShoppingCartUIModel;
  /** Adds more; without it nothing can be added yet. */
  onAdd?: () => Promise<unknown>;
  isAdding: boolean;
}

/** What everybody may take along on each leg, and the way to more of it. */
export const Bags = ({ cart, onAdd, isAdding }: Props) => {
  const t = useTexts();
  const storefront = useSelector(getStorefront);
  const legs = cart.fareChoices?.collection.toArray() ?? [];
  const openRules = () => NavigationService.showModal({ screen: ScreenNames.BAGGAGE_POLICY });
  return (
    <Section title={t('NATIVE_BOOKING_CONFIRMATION_BAGGAGE')}>
      {legs.map(({ segments }, leg) => (
        <View key={leg} style={styles.leg}>
          <Route
            from={showAirport(cart.getOriginByLegIndex(leg), cart, leg)}
            to={showAirport(cart.getDestinationByLegIndex(leg), cart, leg)}
          />
          {countBags(cart, segments?.legCode ?? '', storefront).map((bag, place) => (
            <Bag key={place} {...bag} />
          ))}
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
  bag: { flexDirection: 'row', gap: 12 },
  words: { flex: 1 },
});
