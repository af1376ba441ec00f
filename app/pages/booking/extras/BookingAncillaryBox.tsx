import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/controls/icon';
import { Touchable } from '#/components/controls/touchable';
import { ExtraPicture } from '#/components/extras/ExtraPicture';
import { PriceUnit } from '#/components/extras/PriceUnit';
import { Card } from '#/components/layout/card';
import { Former, Text, useTexts } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import { colors, metrics } from '#/config/theme';
import { type BookingAncillaryOffer, productOf } from '#/models/booking/bookingOffers';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';

import {
  type BookingAncillaryBoxTypeEnum,
  getBoxPrice,
  getPriceOfParts,
  hasSeveralPrices,
  isSoldPerLeg,
} from './boxes';
import { findHeld, type HeldExtra } from './heldExtras';

interface Props {
  offer: BookingAncillaryOffer;
  cart: BookingShoppingCartUIModel;
  type?: BookingAncillaryBoxTypeEnum;
  /** In place of the content service's. */
  title?: string;
  /** What everybody has without paying. */
  note?: string;
  onOpen: () => unknown;
}

/** With which price the offer begins. */
const BoxPrice = ({ offer, cart, type }: Pick<Props, 'offer' | 'cart' | 'type'>) => {
  const t = useTexts();
  const price = getBoxPrice(offer, type);
  const priceOfParts = getPriceOfParts(offer, cart);
  if (price === 0) return null;
  return (
    <View>
      {priceOfParts > price && <Former>{MessageFormat.formatCurrency(priceOfParts)}</Former>}
      <Text variant="figure">
        {hasSeveralPrices(offer, type) && (
          <Text variant="caption" tone="quiet">
            {`${t('NATIVE_BOOKING_ANCILLARY_PRICE_FROM')} `}
          </Text>
        )}
        {`${MessageFormat.formatCurrency(price)} `}
        <Text variant="caption">{offer.getCurrencyCode()}</Text>
      </Text>
      <PriceUnit product={productOf(offer)} isPerLeg={isSoldPerLeg(offer, cart)} />
    </View>
  );
};

/** Who has it on which flight, and what that costs. */
const Held = ({ held, currencyCode }: { held: HeldExtra; currencyCode?: string | null }) => (
  <View style={styles.held}>
    {held.holders.map(({ route, names }) => (
      <Text key={route} variant="caption" tone="quiet">
        {[route, names.join(', ')].filter(Boolean).join(': ')}
      </Text>
    ))}
    <Text variant="figure">
      {`${MessageFormat.formatCurrency(held.total)} `}
      <Text variant="caption">{currencyCode}</Text>
    </Text>
  </View>
);

/** One extra that a new booking can have, or has: a press leads to the choice. */
export const BookingAncillaryBox = (props: Props) => {
  const { offer, cart, type = 'GENERAL_ANCILLARY', note, onOpen } = props;
  const t = useTexts();
  const text =
    ('carryOnBaggageCmsInfo' in offer && type === 'CARRY_ON_BAGGAGE'
      ? offer.carryOnBaggageCmsInfo
      : undefined) ?? offer.cms;
  const title = props.title ?? text?.headline;
  const held = findHeld(cart, offer, type);
  return (
    <Card padding={0} style={styles.card}>
      <Touchable onPress={onOpen} style={styles.whole}>
        <ExtraPicture text={text} height={PICTURE_HEIGHT} />
        <View style={styles.words}>
          <Text variant="title" level={2}>
            {title}
          </Text>
          <Text tone="quiet">{text?.subtitle}</Text>
          {note && (
            <Text variant="caption" tone="good">
              {note}
            </Text>
          )}
          <View style={styles.end}>
            {held ? (
              <Held held={held} currencyCode={cart.getCurrencyCode()} />
            ) : (
              <BoxPrice offer={offer} cart={cart} type={type} />
            )}
            <Text variant="strong" tone="link" style={styles.way}>
              {t(held ? 'NATIVE_ANCILLARIES_MODIFY' : 'NATIVE_BOOKING_ANCILLARY_CTA_SELECT')}
            </Text>
          </View>
        </View>
        {held && (
          <View style={styles.tag}>
            <Icon name="CHECK" color="WHITE" size={10} lineHeight={14} />
            <Text variant="caption" tone="light">
              {t('NATIVE_BOOKING_ANCILLARY_ADDED')}
            </Text>
          </View>
        )}
      </Touchable>
    </Card>
  );
};

const PICTURE_HEIGHT = metrics.scale(88);

const styles = StyleSheet.create({
  card: { flexGrow: 1, overflow: 'hidden' },
  whole: { flexGrow: 1 },
  tag: {
    position: 'absolute',
    top: 0,
    right: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderBottomLeftRadius: 12,
    backgroundColor: colors.QV_GREEN,
  },
  words: { flexGrow: 1, gap: 4, padding: 16 },
  end: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'flex-end',
    justifyContent: 'space-between',
    gap: 8,
    marginTop: 'auto',
    paddingTop: 8,
  },
  held: { flexShrink: 1 },
  way: { marginLeft: 'auto' },
});
