import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { Icon } from '#/components/controls/icon';
import { Touchable } from '#/components/controls/touchable';
import { VisualFlightSectionDescription } from '#/components/trip/check-in-route-line';
import { isCheckinFlow } from '#/config/flowTypes';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { colors, metrics } from '#/config/theme';
import TranslateManager from '#/config/TranslateManager';
import { getMember } from '#/store/sessionSelectors';

import { Price } from './Price';
import { useFrame } from './StepContext';
import { useDue } from './useDue';

interface Props {
  /** The airports, where a single flight of the leg is on the screen. */
  from?: string;
  to?: string;
  /** Seats are being chosen, and count as the seat map has them. */
  isSelectingSeats?: boolean;
}

/** The bar of a purchase step: its route, what is to be paid so far, and the way to the summary. */
export const StepTotals = ({ from, to, isSelectingSeats = false }: Props) => {
  const { props, trip } = useFrame();
  const due = useDue(isSelectingSeats);
  const points = useSelector(
    (state: Parameters<typeof getMember>[0]) => getMember(state)?.account.balance,
  );
  if (!trip) return null;

  const openSummary = () =>
    NavigationService.showOverlay({
      screen: ScreenNames.SHOPPING_CART,
      passProps: {
        userAvailablePoints: points,
        legCode: props.legCode,
        isSelectingSeats,
        shoppingCartModel: trip.cart,
        isCheckinFlow: isCheckinFlow(props.flowObject),
      },
    });

  return (
    <View style={styles.bar}>
      <VisualFlightSectionDescription
        layout="small"
        from={from ?? trip.leg.departureAirportCode}
        to={to ?? trip.leg.arrivalAirportCode}
        color={colors.QV_BRAND_BLUE}
        arrowColor="QV_BRAND_BLUE"
        arrowSize={8}
        style={styles.route}
      />
      <Price {...due} />
      <Touchable
        onPress={openSummary}
        accessibilityLabel={TranslateManager.get('NATIVE_A11Y_CART')}
        style={styles.cart}
      >
        <View style={styles.round}>
          <Icon name="SHOPPING_CART" color="WHITE" size={scale(15)} />
        </View>
      </Touchable>
    </View>
  );
};

const { scale } = metrics;

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: scale(50),
    paddingLeft: 16,
    paddingRight: 8,
    backgroundColor: colors.WHITE,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.GREY_LIGHT_EXTRA,
  },
  route: { flexGrow: 1 },
  cart: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  round: {
    width: scale(30),
    height: scale(30),
    borderRadius: scale(15),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.BLUE_SECONDARY,
  },
});
