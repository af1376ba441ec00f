import { StyleSheet, View } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import Touchable from '#/components/controls/touchable/Touchable';
import { ExtraNote } from '#/components/extras/ExtraNote';
import { ExtraImage } from '#/components/extras/ExtraImage';
import Card from '#/components/layout/card/Card';
import { Text, useTranslations } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import { colors, metrics } from '#/config/theme';
import type { BookingAncillaryOffer } from '#/models/booking/bookingOffers';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';

import type { BookingAncillaryBoxTypeEnum } from './ancillaryBoxes';
import { BoxPrice } from './BoxPrice';
import { findSelectedExtra, type SelectedExtra } from './findSelectedExtra';

interface Props {
  offer: BookingAncillaryOffer;
  cart: BookingShoppingCartUIModel;
  type?: BookingAncillaryBoxTypeEnum;
  title?: string;
  note?: string;
  onOpen: () => unknown;
}

const TravelersByRoute = ({ travelersByRoute }: SelectedExtra) =>
  travelersByRoute.map(({ route, names }) => (
    <Text key={route} variant="caption" tone="secondary">
      {[route, names.join(', ')].filter(Boolean).join(': ')}
    </Text>
  ));

export const BookingAncillaryBox = (props: Props) => {
  const { offer, cart, type = 'GENERAL_ANCILLARY', note, onOpen } = props;
  const t = useTranslations();
  const text =
    ('carryOnBaggageCmsInfo' in offer && type === 'CARRY_ON_BAGGAGE'
      ? offer.carryOnBaggageCmsInfo
      : undefined) ?? offer.cms;
  const title = props.title ?? text?.headline;
  const selectedExtra = findSelectedExtra(cart, offer, type);
  return (
    <Card padding={0} style={styles.card}>
      <Touchable onPress={onOpen} style={styles.touchable}>
        <ExtraImage text={text} height={IMAGE_HEIGHT} />
        <View style={styles.texts}>
          <Text variant="title" level={2}>
            {title}
          </Text>
          <Text tone="secondary">{text?.subtitle}</Text>
          <ExtraNote type={offer.cms?.type} />
          {note && (
            <Text variant="caption" tone="success">
              {note}
            </Text>
          )}
          {selectedExtra && <TravelersByRoute {...selectedExtra} />}
          <View style={styles.footer}>
            <Text variant="strong" tone="link">
              {t(
                selectedExtra ? 'NATIVE_ANCILLARIES_MODIFY' : 'NATIVE_BOOKING_ANCILLARY_CTA_SELECT',
              )}
            </Text>
            {selectedExtra ? (
              <Text variant="figure" style={styles.price}>
                {`${MessageFormat.formatCurrency(selectedExtra.total)} `}
                <Text variant="caption">{cart.getCurrencyCode()}</Text>
              </Text>
            ) : (
              <BoxPrice offer={offer} cart={cart} type={type} />
            )}
          </View>
        </View>
        {selectedExtra && (
          <View style={styles.tag}>
            <Icon name="CHECK" color="WHITE" size={10} lineHeight={14} />
            <Text variant="caption" tone="inverse">
              {t('NATIVE_BOOKING_ANCILLARY_ADDED')}
            </Text>
          </View>
        )}
      </Touchable>
    </Card>
  );
};

const IMAGE_HEIGHT = metrics.scale(88);

const styles = StyleSheet.create({
  card: { flexGrow: 1, overflow: 'hidden' },
  touchable: { flexGrow: 1 },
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
  texts: { flexGrow: 1, gap: 4, padding: 16 },
  footer: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'flex-end',
    gap: 8,
    marginTop: 'auto',
    paddingTop: 8,
  },
  price: { marginLeft: 'auto' },
});
