import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import Touchable from '#/components/controls/touchable/Touchable';
import { ExtraNote } from '#/components/extras/ExtraNote';
import { ExtraImage } from '#/components/extras/ExtraImage';
import Card from '#/components/layout/card/Card';
import { softShadow } from '#/components/layout/card/softShadow';
import { Carousel } from '#/components/layout/pager';
import { Text, useTranslations } from '#/components/text';
import { showNoInternetMessage } from '#/config/showNoInternetMessage';
import { colors } from '#/config/theme';
import type { AncillaryContent } from '#/models/booking/bookingOffers';
import { isConnected } from '#/platform/network';

const IMAGE_HEIGHT = 100;

interface OfferProps {
  offer: AncillaryContent;
  isOpening: boolean;
  onPress: () => unknown;
}

const Offer = ({ offer, isOpening, onPress }: OfferProps) => {
  const t = useTranslations();
  const { type, headline, subtitle, description } = offer;
  return (
    <Card padding={0} style={[softShadow, styles.card]}>
      <Touchable aria-busy={isOpening} onPress={onPress} style={styles.touchable}>
        <ExtraImage text={offer} height={IMAGE_HEIGHT} />
        <View style={styles.texts}>
          <Text variant="title" level={3}>
            {headline}
          </Text>
          <Text tone="secondary">{subtitle || description || type}</Text>
          <ExtraNote type={type} />
          <View style={styles.link}>
            {isOpening && <ActivityIndicator aria-hidden />}
            <Text variant="strong" tone="link">
              {t('NATIVE_BOOKING_ANCILLARY_CTA_SELECT')}
            </Text>
            <View style={styles.plus}>
              <Icon name="PLUS" color="WHITE" size={9} lineHeight={20} />
            </View>
          </View>
        </View>
      </Touchable>
    </Card>
  );
};

interface Props {
  offers: readonly AncillaryContent[];
  onOpen: () => Promise<unknown>;
  isOpening: boolean;
}

export const Offers = ({ offers, onOpen, isOpening }: Props) => {
  const t = useTranslations();
  const [openedType, setOpenedType] = useState('');
  if (offers.length === 0) return null;
  const open = (type: string) => {
    if (!isConnected()) return showNoInternetMessage();
    if (isOpening) return undefined;
    setOpenedType(type);
    return onOpen();
  };
  const title = t('NATIVE_BOOKING_CONFIRMATION_OFFERS');
  return (
    <>
      <Text variant="title" level={2}>
        {title}
      </Text>
      <Carousel isFullBleed name={title}>
        {offers.map((offer) => (
          <Offer
            key={offer.type}
            offer={offer}
            isOpening={isOpening && openedType === offer.type}
            onPress={() => open(offer.type)}
          />
        ))}
      </Carousel>
    </>
  );
};

const styles = StyleSheet.create({
  card: { flexGrow: 1, overflow: 'hidden' },
  touchable: { flexGrow: 1 },
  texts: { flexGrow: 1, gap: 8, padding: 16 },
  link: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 8,
    marginTop: 'auto',
  },
  plus: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 20,
    height: 20,
    borderRadius: 10,
    backgroundColor: colors.QV_BRAND_BLUE,
  },
});
