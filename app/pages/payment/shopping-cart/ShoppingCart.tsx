import { StyleSheet, Text, View } from 'react-native';
import { useSelector } from 'react-redux';

import { SectionSeparator } from '#/components/layout/section-separator';
import { OverlayModalWrapper } from '#/components/overlays/overlay-modal-wrapper';
import { PurchaseLines } from '#/components/payment/PurchaseLines';
import { TotalRow } from '#/components/payment/TotalRow';
import { NavigationService } from '#/config/NavigationService';
import type { PropsOf } from '#/config/ScreenProps';
import { colors, fonts, metrics } from '#/config/theme';
import TranslateManager from '#/config/TranslateManager';
import { sumAmounts } from '#/models/base/money';
import { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { CartPNR } from '#/models/cart/CartPNR';
import { getPurchasesInCart } from '#/models/cart/purchases';
import type { RootState } from '#/store/asyncActions';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    SHOPPING_CART: {
      shoppingCartModel: CartPNR;
      legCode?: string;
      /** The seats are being chosen: they count as the seat map has them, not as the cart does. */
      isSelectingSeats?: boolean;
      isCheckinFlow?: boolean;
      userAvailablePoints?: number;
      isUpgrade?: boolean;
    };
  }
}

const useTravelers = ({ shoppingCartModel, isSelectingSeats }: PropsOf<'SHOPPING_CART'>) => {
  const seated = useSelector(({ seatmap }: RootState) => seatmap.cart.nonInfantTravelerModelList);
  const travelers = shoppingCartModel.getTravelerArray();
  if (!isSelectingSeats) return travelers;
  return travelers.map((traveler) => {
    const choosing = seated.find(({ id }) => id === traveler.id);
    return choosing instanceof BookedTraveler
      ? traveler.set('segmentChoices', choosing.segmentChoices)
      : traveler;
  });
};

/** What is in the cart of check-in or manage booking, over the step that fills it. */
const ShoppingCart = (props: PropsOf<'SHOPPING_CART'>) => {
  const purchases = getPurchasesInCart(useTravelers(props));
  const lines = purchases.flatMap((route) => route.lines);
  const close = () => void NavigationService.dismissOverlay(props.componentId);
  return (
    <OverlayModalWrapper
      visible
      title={TranslateManager.get('NATIVE_SHOPPING_CART_TITLE')}
      onPress={close}
    >
      <View style={styles.body}>
        {lines.length === 0 ? (
          <Text style={styles.text}>{TranslateManager.get('NATIVE_SHOPPING_CART_EMPTY')}</Text>
        ) : (
          <PurchaseLines purchases={purchases} />
        )}
        <SectionSeparator />
        <TotalRow
          total={sumAmounts(lines.map(({ total }) => total))}
          points={sumAmounts(lines.map(({ points }) => points))}
          currencyCode={props.shoppingCartModel.getCartCurrencyCode()}
        />
      </View>
    </OverlayModalWrapper>
  );
};

const styles = StyleSheet.create({
  body: { gap: 12, padding: 20 },
  text: {
    color: colors.GREY,
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
    fontSize: metrics.fontSmall,
  },
});

export default ShoppingCart;
