import { useEffect } from 'react';
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';

import { isCheckinFlow } from '#/config/flowTypes';
import { MessageFormat } from '#/config/MessageFormat';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import TRANSLATION_KEYS from '#/config/texts/translationKeys';
import { colors, IconGlyphs, metrics } from '#/config/theme';
import TranslateManager from '#/config/TranslateManager';
import type { Flow } from '#/flows/engine/Flow';
import type { CartPNR } from '#/models/cart/CartPNR';

import { VisualFlightSectionDescription } from '#/components/trip/check-in-route-line';
import { overlayPurchaseOrder, topBlueBar } from '../check-in-styles';
import { Touchable } from '#/components/controls/touchable';
import { slopFor } from '#/components/controls/touchable/hitSlop';
import { getLegMoney, getSeatPoints, type SeatedTravelers } from './seatTotals';

interface Props {
  departureAirportCode: string;
  arrivalAirportCode: string;
  shoppingCartModel: CartPNR;
  legCode: string;
  /** The flow has no seats to pay. */
  onlyBagsAndExtras?: boolean;
  /** The seats are being chosen: they count as the seat map has them, not as the cart does. */
  isSelectingSeats?: boolean;
  userAvailablePoints?: number;
  /** "ON_HOLD" shows `totalOnHold` in place of the sum. */
  reservationStatus?: string;
  totalOnHold?: number;
  flowObject?: Flow;
  onModalImpression?: (name: string) => void;
  style?: StyleProp<ViewStyle>;
  nonInfantTravelerModelList: SeatedTravelers;
}

const getMoney = (props: Props): number =>
  props.reservationStatus === 'ON_HOLD'
    ? (props.totalOnHold ?? 0)
    : getLegMoney(props.shoppingCartModel, props);

const getPoints = (props: Props): number => {
  const { shoppingCartModel, legCode, nonInfantTravelerModelList, isSelectingSeats } = props;
  const seats = isSelectingSeats
    ? getSeatPoints(nonInfantTravelerModelList)
    : shoppingCartModel.getTotalSeatsPoints();
  return shoppingCartModel.getTotalPointsForAllAncillaryForTravelers(legCode) + seats;
};

/** The bar of a purchase step with its route, what has been chosen so far and the way to the summary. */
const CheckInTotalsHeader = (props: Props) => {
  const { shoppingCartModel, legCode, isSelectingSeats = false, onModalImpression } = props;
  const points = getPoints(props);

  useEffect(() => {
    onModalImpression?.('Resumen de compra');
    // Once, when the bar is first shown.
    // oxlint-disable-next-line react/exhaustive-deps
  }, []);

  const openSummary = () =>
    NavigationService.showOverlay({
      screen: ScreenNames.SHOPPING_CART,
      passProps: {
        userAvailablePoints: props.userAvailablePoints,
        legCode,
        isSelectingSeats,
        shoppingCartModel,
        isCheckinFlow: isCheckinFlow(props.flowObject),
      },
    });

  return (
    <View style={[topBlueBar.wrapper, props.style]}>
      <VisualFlightSectionDescription
        layout="small"
        from={props.departureAirportCode}
        to={props.arrivalAirportCode}
        color={colors.QV_BRAND_BLUE}
        arrowColor="QV_BRAND_BLUE"
        arrowSize={8}
        style={topBlueBar.visualFlightSectionDesc}
      />
      <View style={topBlueBar.priceWrapper}>
        <View style={topBlueBar.totalPrice}>
          <Text style={topBlueBar.total}>
            {`${TranslateManager.get(TRANSLATION_KEYS.TRANSACT_TOTAL)}:`}
          </Text>
          <Text style={topBlueBar.price}>{MessageFormat.formatCurrency(getMoney(props))}</Text>
          <Text style={topBlueBar.currency}>{shoppingCartModel.currencyTotal.currencyCode}</Text>
        </View>
        {points > 0 && (
          <View style={topBlueBar.totalPrice}>
            <Text style={topBlueBar.plus}>+</Text>
            <Text style={topBlueBar.price}>
              {MessageFormat.formatCurrency(points, false, false)}
            </Text>
            <Text style={topBlueBar.points}>
              {TranslateManager.get(TRANSLATION_KEYS.NATIVE_CHECKIN_FOOTER_ALTIVA_POINTS)}
            </Text>
          </View>
        )}
      </View>
      <Touchable
        onPress={openSummary}
        hitSlop={slopFor(metrics.scale(30), metrics.scale(30))}
        accessibilityLabel={TranslateManager.get('NATIVE_A11Y_CART')}
        style={overlayPurchaseOrder.button}
      >
        <Text allowFontScaling={false} aria-hidden style={overlayPurchaseOrder.buttonIcon}>
          {IconGlyphs.SHOPPING_CART}
        </Text>
      </Touchable>
    </View>
  );
};

export default CheckInTotalsHeader;
