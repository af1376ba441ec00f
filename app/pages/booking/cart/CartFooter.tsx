import { Image, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import Touchable from '#/components/controls/touchable/Touchable';
import { PageFooter } from '#/components/page/PageFooter';
import { PriceRow } from '#/components/step';
import { useTranslations } from '#/components/text';
import { images } from '#/config/theme/images';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { getBookingTotal } from '#/store/booking/bookingSelectors';

interface Props {
  cart: BookingShoppingCartUIModel | null;
  onPress: () => unknown;
}

export const CartFooter = ({ cart, onPress }: Props) => {
  const t = useTranslations();
  const total = useSelector(getBookingTotal);
  const fareLockPrice = cart?.isFareLockOfferSelected ? cart.getFareLockPrice() : null;
  return (
    <PageFooter>
      <Touchable onPress={onPress} style={styles.total}>
        <PriceRow
          {...total}
          alwaysShowsCents
          title={t(
            fareLockPrice
              ? 'NATIVE_BKN_APP_FLOCK_CART_TOTALCOST'
              : 'NATIVE_BOOKING_CONFIRMATION_SUMMARY_TOTAL',
          )}
        />
        {fareLockPrice && (
          <View style={styles.lock}>
            <Image
              accessible={false}
              source={images.ICON_FARE_LOCK_PADLOCK}
              style={styles.padlock}
            />
            <View style={styles.price}>
              <PriceRow
                {...fareLockPrice}
                alwaysShowsCents
                title={t('NATIVE_BKN_FLOCK_CART_AMOUNT_PER_LOCK')}
              />
            </View>
          </View>
        )}
      </Touchable>
    </PageFooter>
  );
};

const styles = StyleSheet.create({
  total: { gap: 8 },
  lock: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  padlock: { width: 20, height: 20 },
  price: { flex: 1 },
});
