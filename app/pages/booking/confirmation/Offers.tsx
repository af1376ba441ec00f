import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general';
import { ExtraPicture } from '#/components/extras/ExtraPicture';
import { Card } from '#/components/layout/card';
import { softShadow } from '#/components/layout/card/softShadow';
import { Text, useTexts } from '#/components/text';
import type { BookingExtraText } from '#/models/booking/bookingOffers';

const PICTURE_HEIGHT = 100;

interface Props {
  offers: readonly BookingExtraText[];
  /** Leads to the extras of the new trip. */
  onOpen: () => Promise<unknown>;
  isOpening: boolean;
}

/** Extras that can be had for the trip now. */
export const Offers = ({ offers, onOpen, isOpening }: Props) => {
  const t = useTexts();
  const [opened, setOpened] = useState('');
  const label = t('NATIVE_BOOKING_ANCILLARY_CTA_SELECT');
  if (offers.length === 0) return null;
  const open = (type: string) => {
    setOpened(type);
    return onOpen();
  };
  return (
    <>
      <Text variant="title" level={2}>
        {t('NATIVE_BOOKING_CONFIRMATION_OFFERS')}
      </Text>
      {offers.map((offer) => {
        const { type, headline, subtitle, description } = offer;
        return (
          <Card key={type} padding={0} style={[softShadow, styles.card]}>
            <ExtraPicture text={offer} height={PICTURE_HEIGHT} />
            <View style={styles.words}>
              <Text variant="title" level={3}>
                {headline}
              </Text>
              <Text tone="quiet">{subtitle || description || type}</Text>
              <ButtonGeneral
                requireInternet
                type="outline"
                color="QV_LIGHT_BLUE"
                disabled={isOpening && opened !== type}
                isLoading={isOpening && opened === type}
                accessibilityLabel={`${label}: ${headline}`}
                onPress={() => open(type)}
              >
                {label}
              </ButtonGeneral>
            </View>
          </Card>
        );
      })}
    </>
  );
};

const styles = StyleSheet.create({
  card: { overflow: 'hidden' },
  words: { gap: 8, padding: 16 },
});
