import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { KorvelBlue } from '#/components/controls/svg-icons';
import { AmountRow } from '#/components/layout/AmountRow';
import { flexWithMinTextWidth } from '#/components/layout/flexWithMinTextWidth';
import { getBagName } from '#/models/cart/getBagName';
import { preventLineBreaks, removeBoldMarkup, Text, useTranslations } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import type { TranslationKey } from '#/config/texts/translationKeys';
import TranslateManager from '#/config/TranslateManager';
import {
  HEAVIER_CARRY_ON_TYPE,
  formatCarryOnWeightIncrease,
  formatWeights,
} from '#/models/base/bagWeights';
import { OPERATION_TYPES } from '#/models/cart/operationTypes';
import type { PurchaseKind } from '#/models/cart/purchaseItems';
import type { PurchaseLine, PurchaseShare, RoutePurchases } from '#/models/cart/purchaseLines';
import { getFlightsPrice } from '#/models/cart/purchases';
import { type PremiumCabin, getPremiumCabin } from '#/models/trips/getPremiumCabin';
import { retrieveAncillaryDescriptions } from '#/store/api/contentActions';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { restrictDispatch } from '#/store/restrictDispatch';
import { getLanguage, getStorefront } from '#/store/sessionSelectors';
import { findFlight } from '#/store/trips/reservationSelectors';

const NAMES: Partial<Record<PurchaseKind, TranslationKey>> = {
  seat: 'NATIVE_SHOPPING_CART_SEAT_SECTION_HEADLINE_BACKUP',
  bag: 'NATIVE_CHECKOUT_CART_DOCUMENTED_BAG',
  'carry-on': 'NATIVE_CHECKOUT_CART_CARRY_ON_BAG',
};

const UPGRADES: Readonly<Record<PremiumCabin, TranslationKey>> = {
  ALTIVA: 'NATIVE_SHOPPINGCARTUPGRADE_UPGRADE',
  ALTIVA_LIGHT: 'NATIVE_SHOPPINGCARTUPGRADE_UPGRADE_ALTIVA_LIGHT',
  ALTIVA_ONE: 'NATIVE_SHOPPINGCARTUPGRADE_UPGRADE_ALTIVA_ONE',
};

/** The texts of the content service advertise these products and don't name them. */
const NAMED_BY_KIND: readonly PurchaseKind[] = ['bag', 'upgrade'];

const OWNED = {
  included: 'NATIVE_NEW_BAGGAGE_CARD_INCLUDED',
  bought: 'NATIVE_ACQUIRED',
} as const;

const useHeadlines = () => {
  const dispatch = useDispatch<AppDispatch>();
  const language = useSelector(getLanguage);
  const descriptions = useSelector(({ ancillary }: RootState) => ancillary.ancillaryDescriptions);
  const isMissing = Object.keys(descriptions).length === 0;
  useEffect(() => {
    if (!isMissing) return;
    // Without these names the lines use the app's own texts, so a failure isn't shown.
    const quietly = restrictDispatch(dispatch, { showsFailure: false });
    void quietly(retrieveAncillaryDescriptions(OPERATION_TYPES.MANAGE, language));
    // oxlint-disable-next-line react/exhaustive-deps
  }, []);
  return (type: string): string => removeBoldMarkup(descriptions[type]?.headline);
};

export const formatPurchaseTotal = (total: number, points: number, currencyCode = ''): string => {
  const amounts = [
    (total > 0 || points === 0) &&
      MessageFormat.formatPrice(total, currencyCode, { alwaysShowsCents: true }),
    points > 0 &&
      TranslateManager.get('NATIVE_SHOPPING_CART_POINTS', {
        points: MessageFormat.formatPoints(points),
      }),
  ];
  return amounts.flatMap((amount) => (amount ? preventLineBreaks(amount) : [])).join(' +\u00a0');
};

const formatPrice = (total: number, points: number): string =>
  total > 0 || points > 0
    ? formatPurchaseTotal(total, points)
    : TranslateManager.get('NATIVE_PURCHASE_FREE');

const Share = ({ name, quantity, total, points }: PurchaseShare) => (
  <AmountRow
    name={
      <Text variant="caption" tone="secondary">
        {quantity > 1 ? `${name} (${quantity})` : name}
      </Text>
    }
    amount={
      <Text variant="caption" tone="secondary">
        {formatPrice(total, points)}
      </Text>
    }
  />
);

const Line = ({ line, headline }: { line: PurchaseLine; headline: string }) => {
  const t = useTranslations();
  const { kind, type, quantity, total, points, emdNumbers, upgradedFlight = '' } = line;
  const storefront = useSelector(getStorefront);
  const travelerNames = line.shares.map(({ name }) => name);
  const details = [
    formatWeights(line.weights ?? [], storefront),
    type === HEAVIER_CARRY_ON_TYPE && formatCarryOnWeightIncrease(storefront),
    line.ownership && travelerNames.join(', '),
  ];
  const cabin = useSelector((state: RootState) =>
    getPremiumCabin(findFlight(state, upgradedFlight)),
  );
  const key = kind === 'upgrade' ? UPGRADES[cabin] : NAMES[kind];
  const name =
    NAMED_BY_KIND.includes(kind) || !headline
      ? key
        ? t(key, { baggages: quantity })
        : (getBagName(type) ?? type)
      : headline;
  return (
    <View style={styles.line}>
      <Text tone="secondary" style={styles.quantity}>
        {quantity}
      </Text>
      <View style={flexWithMinTextWidth}>
        <Text>{name}</Text>
        {details
          .flatMap((detail) => detail || [])
          .map((detail) => (
            <Text key={detail} variant="caption" tone="secondary">
              {detail}
            </Text>
          ))}
        {emdNumbers.length > 0 && (
          <Text variant="caption" tone="secondary">
            {t('NATIVE_PURCHASE_DOCUMENTS', { documents: emdNumbers.join(', ') })}
          </Text>
        )}
      </View>
      <Text variant="strong" style={styles.price}>
        {line.ownership ? t(OWNED[line.ownership]) : formatPrice(total, points)}
      </Text>
      {!line.ownership && points > 0 && <KorvelBlue width={50} height={25} />}
      {!line.ownership && travelerNames.length > 0 && (
        <View style={styles.shares}>
          {line.shares.map((share) => (
            <Share key={share.name} {...share} />
          ))}
        </View>
      )}
    </View>
  );
};

interface Props {
  purchases: readonly RoutePurchases[];
  /** Shows the total if it also contains flights, which then have their own line. */
  total?: number;
}

export const PurchaseLines = ({ purchases, total = 0 }: Props) => {
  const t = useTranslations();
  const headlineOf = useHeadlines();
  const priceOfFlights = getFlightsPrice(total, purchases);
  if (purchases.length === 0 && priceOfFlights <= 0) return null;
  return (
    <View style={styles.routes}>
      {priceOfFlights > 0 && (
        <AmountRow
          name={<Text variant="title">{t('NATIVE_BOOKING_CART_STEP_TITLE_FLIGHTS')}</Text>}
          amount={<Text variant="strong">{formatPurchaseTotal(priceOfFlights, 0)}</Text>}
        />
      )}
      {purchases.map(({ route, lines }) => (
        <View key={route}>
          <Text level={2} variant="title" style={styles.route}>
            {route || t('NATIVE_SHOPPING_CART_WHOLE_TRIP')}
          </Text>
          {lines.map((line, index) => (
            <Line key={index} line={line} headline={headlineOf(line.type)} />
          ))}
        </View>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  routes: { gap: 20 },
  route: { marginBottom: 4 },
  line: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 12, paddingVertical: 8 },
  quantity: { minWidth: 14 },
  shares: { width: '100%', paddingLeft: 26 },
  price: { maxWidth: '45%', marginLeft: 'auto', textAlign: 'right' },
});
