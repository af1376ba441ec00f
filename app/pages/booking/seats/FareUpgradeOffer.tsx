import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';

import { getUpsellFare, SeatWarningModal } from '#/components/seat-map';
import { Text, useTranslations } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import { colors } from '#/config/theme';
import { images } from '#/config/theme/images';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { isFlexFare } from '#/models/booking/brandedFares';
import type { SeatUIModel } from '#/models/cart/seatmaps';
import { getPremiumCabin } from '#/models/trips/getPremiumCabin';

import { FareUpgradeCard } from './FareUpgradeCard';

interface Props {
  cart: BookingShoppingCartUIModel;
  segmentIndex: number;
  seat: SeatUIModel;
  travelersNumber: number;
  onAccept: () => unknown;
  onClose: () => void;
}

const CABINS = {
  ALTIVA_LIGHT: {
    plain: 'NATIVE_BRANDED_FARE_CARD_ALTIVA_LIGHT_NAME',
    flexible: 'NATIVE_BRANDED_FARE_CARD_ALTIVA_LIGHT_FLEX_NAME',
    text: 'NATIVE_APP_BNK_MODAL_UPGRADE_SEAT_ALTIVA_LIGHT',
    icon: 'ALTIVA_CROWN_FARE_ICON',
  },
  ALTIVA: {
    plain: 'NATIVE_BRANDED_FARE_CARD_ALTIVA_NAME',
    flexible: 'NATIVE_BRANDED_FARE_CARD_ALTIVA_FLEX_NAME',
    text: 'NATIVE_APP_BNK_MODAL_UPGRADE_SEAT_ALTIVA',
    icon: 'ALTIVA_CROWN_FARE_ICON_WITH_COLOR',
  },
  ALTIVA_ONE: {
    plain: 'NATIVE_BRANDED_FARE_CARD_ALTIVA_ONE_NAME',
    flexible: 'NATIVE_BRANDED_FARE_CARD_ALTIVA_ONE_FLEX_NAME',
    text: 'NATIVE_APP_BNK_MODAL_UPGRADE_SEAT_ALTIVA_ONE',
    icon: 'ALTIVA_ONE_FARE_ICON_WITH_COLOR',
  },
} as const;

/** Offers the fare that a premium seat requires, for the whole leg and all travelers. */
export const FareUpgradeOffer = (props: Props) => {
  const { cart, segmentIndex, seat, travelersNumber, onAccept, onClose } = props;
  const t = useTranslations();
  const [isExitRowWarningOpen, setIsExitRowWarningOpen] = useState(false);
  const legIndex = cart.getLegIndexBySegmentIndex(segmentIndex) ?? 0;
  const segments = (cart.getAllSegments()[legIndex] ?? []).filter(
    (segment) => !segment.isTJXSegment(),
  );
  const current = cart.getSegmentBySegmentIndexForSeatmap(segmentIndex);
  const price = getUpsellFare(seat)?.estimate.upsellDifference;
  const priceDifference = `+${MessageFormat.formatPrice(price, cart.getCurrencyCode())}`;
  const fare = isFlexFare(cart.getLegFareType(legIndex)) ? 'flexible' : 'plain';

  if (isExitRowWarningOpen) {
    const acceptBoth = () => {
      setIsExitRowWarningOpen(false);
      return onAccept();
    };
    return <SeatWarningModal visible saveSeat={acceptBoth} pickNewSeat={onClose} />;
  }
  return (
    <FareUpgradeCard
      title={`${t(CABINS[getPremiumCabin(current ?? undefined)].plain)}  ${priceDifference}`}
      price={{ name: t('NATIVE_APP_BNK_MODAL_UPGRADE_PER_PAX'), amount: priceDifference }}
      accept={t('NATIVE_APP_BKN_MODAL_UPGRADE_CTA')}
      decline={t('NATIVE_APP_BKN_MODAL_UPGRADE_LINK_CANCEL')}
      onAccept={() => (seat.choice?.isExitRowSeat ? setIsExitRowWarningOpen(true) : onAccept())}
      onClose={onClose}
    >
      <Text variant="title">{t('NATIVE_APP_BKN_MODAL_UPG_SEATMAP_FARES')}</Text>
      {segments.map((segment) => (
        <View key={segment.segmentCode} style={styles.flight}>
          <Text variant="strong">{`${segment.departureAirport} → ${segment.arrivalAirport}`}</Text>
          <View style={styles.texts}>
            <View style={styles.fare}>
              <Image
                source={images[CABINS[getPremiumCabin(segment)].icon]}
                style={[
                  styles.icon,
                  getPremiumCabin(segment) === 'ALTIVA_LIGHT' && styles.iconBackground,
                ]}
              />
              <Text variant="strong">{t(CABINS[getPremiumCabin(segment)][fare])}</Text>
            </View>
            <Text tone="secondary">{t(CABINS[getPremiumCabin(segment)].text)}</Text>
          </View>
        </View>
      ))}
      {travelersNumber > 1 && (
        <View>
          <Text variant="title">{t('NATIVE_APP_BNK_MODAL_UPGRADE_TITLE_PASSENGERS')}</Text>
          <Text tone="secondary">{t('NATIVE_APP_BNK_MODAL_UPGRADE_DESCRIPTION_PASSENGERS')}</Text>
        </View>
      )}
    </FareUpgradeCard>
  );
};

const styles = StyleSheet.create({
  texts: { flex: 1 },
  fare: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  icon: { width: 20, height: 20 },
  iconBackground: { borderRadius: 10, backgroundColor: colors.FARE_ALTIVA_PURPLE },
  flight: { flexDirection: 'row', gap: 16 },
});
