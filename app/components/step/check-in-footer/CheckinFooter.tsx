import type { ReactElement } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { MessageFormat } from '#/config/MessageFormat';
import TRANSLATION_KEYS from '#/config/texts/translationKeys';
import { colors, fonts, metrics } from '#/config/theme';
import TranslateManager from '#/config/TranslateManager';
import type { CartPNR } from '#/models/cart/CartPNR';

import { ButtonGeneral } from '#/components/controls/button-general';
import { getLegMoney, type SeatedTravelers } from '../check-in-totals-header';
import { Link } from '#/components/controls/link';

interface Props {
  title?: string;
  /** In place of the title. */
  customTitle?: ReactElement;
  /** The cost to show, unless it is counted from the cart of a leg or held. */
  amount: number;
  lqPoints?: number;
  currency: string;
  onPress: () => unknown;
  buttonText: string;
  buttonIsDisabled?: boolean;
  buttonShow?: boolean;
  /** Hears the height of the bar, so that the screen can keep its content clear of it. */
  onLayoutHandler?: (height: number) => void;
  /** Offers to go on without a selection. */
  showLinkButton?: boolean;
  onLinkPress?: () => unknown;
  legCode?: string;
  /** The flow has no seats to pay. */
  onlyBagsAndExtras?: boolean;
  /** "ON_HOLD" shows `totalOnHold`. */
  reservationStatus?: string;
  totalOnHold?: number;
  /** Writes `amount` as in this locale, whatever else is given. */
  customLocaleCurrency?: string;
  cart: CartPNR | null;
  nonInfantTravelerModelList: SeatedTravelers;
}

const getCost = (props: Props): string => {
  const { amount, legCode, cart, customLocaleCurrency, reservationStatus } = props;
  if (customLocaleCurrency) {
    return MessageFormat.formatCurrency(amount, false, true, customLocaleCurrency);
  }
  if (reservationStatus === 'ON_HOLD') return MessageFormat.formatCurrency(props.totalOnHold);
  if (!legCode || !cart) return MessageFormat.formatCurrency(amount);
  return MessageFormat.formatCurrency(getLegMoney(cart, { ...props, legCode }));
};

/** The bar at the bottom of a purchase step: what it costs and the way on. */
const CheckinFooter = (props: Props) => {
  const { lqPoints = 0, buttonIsDisabled = false, buttonShow = true, onLayoutHandler } = props;
  const pointsColor = colors[buttonIsDisabled ? 'QV_RED' : 'QV_BRAND_BLUE'];
  return (
    <View
      style={styles.bar}
      onLayout={({ nativeEvent }) => onLayoutHandler?.(nativeEvent.layout.height)}
    >
      <View style={styles.costs}>
        {props.customTitle ?? <Text style={styles.title}>{props.title}</Text>}
        <Text style={styles.cost}>
          {getCost(props)} <Text style={styles.currency}>{props.currency}</Text>
          {lqPoints > 0 && (
            <Text style={{ color: pointsColor }}>
              {` + ${MessageFormat.formatCurrency(lqPoints, false, false)} `}
              <Text style={styles.currency}>
                {TranslateManager.get(TRANSLATION_KEYS.NATIVE_CHECKIN_FOOTER_ALTIVA_POINTS)}
              </Text>
            </Text>
          )}
        </Text>
      </View>
      {buttonShow && (
        <ButtonGeneral color="QV_RED" disabled={buttonIsDisabled} onPress={props.onPress}>
          {props.buttonText}
        </ButtonGeneral>
      )}
      {props.showLinkButton && (
        <Link
          underline
          marginUnderline={0}
          onPress={props.onLinkPress}
          containerStyles={styles.link}
        >
          {TranslateManager.get(
            TRANSLATION_KEYS.NATIVE_BOOKING_SEAT_SELECTION_CONTINUE_WITHOUT_SELECTION,
          )}
        </Link>
      )}
    </View>
  );
};

export default CheckinFooter;

const { bottomStickyViewBottomPadding, fontSmall, fontXXSmall, fontMedium, scale } = metrics;

const styles = StyleSheet.create({
  bar: {
    width: '100%',
    paddingTop: 16,
    paddingHorizontal: 16,
    paddingBottom: bottomStickyViewBottomPadding,
    gap: 12,
    backgroundColor: colors.WHITE,
    borderTopLeftRadius: scale(10),
    borderTopRightRadius: scale(10),
    boxShadow: '0 -2px 12px rgba(12, 31, 63, 0.1)',
  },
  costs: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    columnGap: 12,
  },
  title: {
    color: colors.GREY,
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
    fontSize: fontSmall,
  },
  cost: {
    color: colors.QV_BRAND_BLUE,
    fontFamily: fonts.NEUEHAASUNICAPRO_MEDIUM,
    fontSize: fontMedium,
    fontVariant: ['tabular-nums'],
  },
  currency: { fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR, fontSize: fontXXSmall },
  link: { alignSelf: 'center' },
});
