import { StyleSheet, View } from 'react-native';

import { SectionSeparator } from '#/components/layout/SectionSeparator';
import OverlayModalWrapper from '#/components/overlays/overlay-modal-wrapper/OverlayModalWrapper';
import { PurchaseLines } from '#/components/payment/PurchaseLines';
import { TotalRow } from '#/components/payment/TotalRow';
import { Text, useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import type { PropsOf } from '#/config/ScreenProps';
import type { CartPNR } from '#/models/cart/CartPNR';
import { getCartContents } from '#/models/cart/purchases';

import { useDisplayedCart } from './useDisplayedCart';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    SHOPPING_CART: {
      shoppingCartModel: CartPNR;
      /** The current leg, whose included bags are shown. */
      legCode: string | undefined;
      /** Set while the user selects seats: the seat map then has newer seats than the cart. */
      isSelectingSeats?: boolean;
      isCheckinFlow?: boolean;
      userAvailablePoints?: number;
      isUpgrade?: boolean;
    };
  }
}

const ShoppingCart = (props: PropsOf<'SHOPPING_CART'>) => {
  const t = useTranslations();
  const cart = useDisplayedCart(props.shoppingCartModel, props.isSelectingSeats);
  const purchases = getCartContents(cart.getTravelerArray(), props.legCode);
  const total = cart.getAmountDue();
  const points = cart.getTotalShoppingCartPoints();
  const currencyCode = cart.getCartCurrencyCode();
  const nameTotal = (currency = '') => t('NATIVE_CHECKOUT_CART_TOTAL_IN', { currency });
  const close = () => void NavigationService.dismissOverlay(props.componentId);
  return (
    <OverlayModalWrapper visible title={t('NATIVE_SHOPPING_CART_TITLE')} onPress={close}>
      <View style={styles.body}>
        {purchases.length === 0 && total === 0 ? (
          <Text tone="secondary">{t('NATIVE_SHOPPING_CART_EMPTY')}</Text>
        ) : (
          <PurchaseLines purchases={purchases} total={total} />
        )}
        <SectionSeparator />
        {(total > 0 || points === 0) && (
          <TotalRow name={nameTotal(currencyCode)} {...{ total, currencyCode }} />
        )}
        {points > 0 && (
          <TotalRow
            name={nameTotal(t('NATIVE_CHECKIN_FOOTER_ALTIVA_POINTS'))}
            total={0}
            points={points}
          />
        )}
      </View>
    </OverlayModalWrapper>
  );
};

const styles = StyleSheet.create({
  body: { gap: 12, padding: 20 },
});

export default ShoppingCart;
