import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { Markdown } from '#/components/content/markdown';
import { Link } from '#/components/controls/link';
import { useTexts } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { CartPNR } from '#/models/cart/CartPNR';
import type { HeldFares } from '#/models/trips/heldFares';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import type { RootState } from '#/store/asyncActions';
import { getTripSummary } from '#/store/trips/tripSelectors';

const Words = ({ pnr }: { pnr: PNRUIModel }) => {
  const t = useTexts();
  const trip = useSelector((state: RootState) => getTripSummary(state, pnr));
  const names = {
    varOneText: trip.departureCity,
    VarTwoTex: trip.arrivalCity,
    varThreeText: trip.departureDate,
  };
  if (trip.isMultiCity) return <Markdown>{t('NATIVE_PAYMENT_ON_HOLD_MC', names)}</Markdown>;
  return (
    <Markdown>
      {trip.isRoundTrip
        ? t('NATIVE_PAYMENT_ON_HOLD_RT', { ...names, varFourText: trip.returnDate })
        : t('NATIVE_PAYMENT_ON_HOLD_OW', names)}
    </Markdown>
  );
};

interface Props {
  pnr: PNRUIModel;
  cart: CartPNR;
  fares?: HeldFares | null;
}

/** Tells which trip is paid, where a whole trip is, and leads to all that it costs. */
export const HeldTripNotice = ({ pnr, cart, fares }: Props) => {
  const t = useTexts();
  const openCart = () =>
    NavigationService.showModal({
      screen: ScreenNames.SHOPPING_CART_ON_HOLD,
      passProps: {
        pnrUIModel: pnr,
        shoppingCartModel: cart,
        pricePerPassengerTypeMap: fares,
      },
    });
  return (
    <View style={styles.notice}>
      <Words pnr={pnr} />
      <Link onPress={openCart}>{t('NATIVE_A11Y_CART')}</Link>
    </View>
  );
};

const styles = StyleSheet.create({ notice: { gap: 8 } });
