import { StyleSheet, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general';
import { Icon } from '#/components/controls/icon';
import { Link } from '#/components/controls/link';
import { OverlayModalWrapper } from '#/components/overlays/overlay-modal-wrapper';
import { Text, useTexts } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import type { GlyphName } from '#/config/theme';
import type { BookingSegmentUIModel } from '#/models/booking/BookingSegmentUIModel';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { isFlexFare } from '#/models/booking/brandedFares';
import type { SeatUIModel } from '#/models/cart/seatmaps';

interface Props {
  cart: BookingShoppingCartUIModel;
  segmentIndex: number;
  seat: SeatUIModel;
  travelersNumber: number;
  onAccept: () => unknown;
  onClose: () => void;
}

const kindOf = ({ isAltivaLight, isAltivaOne }: BookingSegmentUIModel) => {
  if (isAltivaLight) return 'light';
  return isAltivaOne ? 'one' : 'altiva';
};

/** What the front cabin of a flight is called, in a plain and in a flexible fare, and what it is. */
const CABINS = {
  light: {
    plain: 'NATIVE_BRANDED_FARE_CARD_ALTIVA_LIGHT_NAME',
    flexible: 'NATIVE_BRANDED_FARE_CARD_ALTIVA_LIGHT_FLEX_NAME',
    text: 'NATIVE_APP_BNK_MODAL_UPGRADE_SEAT_ALTIVA_LIGHT',
  },
  altiva: {
    plain: 'NATIVE_BRANDED_FARE_CARD_ALTIVA_NAME',
    flexible: 'NATIVE_BRANDED_FARE_CARD_ALTIVA_FLEX_NAME',
    text: 'NATIVE_APP_BNK_MODAL_UPGRADE_SEAT_ALTIVA',
  },
  one: {
    plain: 'NATIVE_BRANDED_FARE_CARD_ALTIVA_ONE_NAME',
    flexible: 'NATIVE_BRANDED_FARE_CARD_ALTIVA_ONE_FLEX_NAME',
    text: 'NATIVE_APP_BNK_MODAL_UPGRADE_SEAT_ALTIVA_ONE',
  },
} as const;

const Benefit = ({ icon, text, more }: { icon: GlyphName; text: string; more?: string }) => (
  <View style={styles.benefit}>
    <Icon name={icon} color="FARE_ALTIVA_BLUE" size={24} lineHeight={28} />
    <View style={styles.texts}>
      <Text variant="strong">{text}</Text>
      {more && <Text tone="quiet">{more}</Text>}
    </View>
  </View>
);

/** A seat of the front cabin comes with a better fare for the whole leg and for everybody: what it brings, and its price. */
export const FareUpgradeOffer = (props: Props) => {
  const { cart, segmentIndex, seat, travelersNumber, onAccept, onClose } = props;
  const t = useTexts();
  const leg = cart.getLegIndexBySegmentIndex(segmentIndex) ?? 0;
  const segments = cart.getAllSegments()[leg] ?? [];
  const current = cart.getSegmentBySegmentIndexForSeatmap(segmentIndex);
  const price =
    seat.choice && 'upsell' in seat.choice
      ? seat.choice.upsell.legFare?.estimate.upsellDifference
      : undefined;
  const extra = `+${MessageFormat.formatCurrency(price)} ${cart.getCurrencyCode() ?? ''}`;
  const fare = isFlexFare(cart.getLegFareType(leg)) ? 'flexible' : 'plain';

  return (
    <OverlayModalWrapper
      visible
      title={t(CABINS[current ? kindOf(current) : 'altiva'].plain)}
      count={2}
      onPress={onClose}
    >
      <View style={styles.body}>
        <Text variant="heading">{t('NATIVE_APP_BNK_MODAL_UPGRADE_SEAT_TITLE')}</Text>
        <Benefit
          icon="UPGRADE_BENEFIT_EXTRA_BAGS"
          text={t('NATIVE_APP_BKN_MODAL_UPG_BAGS_BEN')}
          more={t('NATIVE_APP_BKN_MODAL_UPG_BAGS_WEIGHT')}
        />
        <Benefit
          icon="UPGRADE_BENEFIT_DIAMOND"
          text={t('NATIVE_SEATMAP_SECTION_FEATURE_ALTIVA_LIGHT_4')}
        />
        <Benefit icon="UPGRADE_BENEFIT_CUTLERY" text={t('NATIVE_APP_BKN_MODAL_UPG_MENU_BEN')} />
        <Text variant="title">{t('NATIVE_APP_BKN_MODAL_UPG_SEATMAP_FARES')}</Text>
        {segments.map((segment) => (
          <View key={segment.segmentCode} style={styles.flight}>
            <Text variant="strong">{`${segment.departureAirport} → ${segment.arrivalAirport}`}</Text>
            <View style={styles.texts}>
              <Text variant="strong">{t(CABINS[kindOf(segment)][fare])}</Text>
              <Text tone="quiet">{t(CABINS[kindOf(segment)].text)}</Text>
            </View>
          </View>
        ))}
        {travelersNumber > 1 && (
          <View>
            <Text variant="title">{t('NATIVE_APP_BNK_MODAL_UPGRADE_TITLE_PASSENGERS')}</Text>
            <Text tone="quiet">{t('NATIVE_APP_BNK_MODAL_UPGRADE_DESCRIPTION_PASSENGERS')}</Text>
          </View>
        )}
        <View style={styles.price}>
          <Text>{t('NATIVE_APP_BNK_MODAL_UPGRADE_PER_PAX')}</Text>
          <Text variant="figure">{extra}</Text>
        </View>
        <ButtonGeneral onPress={onAccept}>{t('NATIVE_APP_BKN_MODAL_UPGRADE_CTA')}</ButtonGeneral>
        <Link underline onPress={onClose} containerStyles={styles.link}>
          {t('NATIVE_APP_BKN_MODAL_UPGRADE_LINK_CANCEL')}
        </Link>
      </View>
    </OverlayModalWrapper>
  );
};

const styles = StyleSheet.create({
  body: { gap: 14, padding: 20, paddingTop: 0 },
  benefit: { flexDirection: 'row', gap: 12 },
  texts: { flex: 1 },
  flight: { flexDirection: 'row', gap: 16 },
  price: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    columnGap: 12,
  },
  link: { alignSelf: 'center' },
});
