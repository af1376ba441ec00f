import { StyleSheet, View } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import Touchable from '#/components/controls/touchable/Touchable';
import { memoExceptOnPress } from '#/components/controls/touchable/memoExceptOnPress';
import { Text, useTranslations } from '#/components/text';
import VisualFlightSectionDescription from '#/components/trip/check-in-route-line/VisualFlightSectionDescription';
import { colors, metrics } from '#/config/theme';

import { Price } from './Price';
import { useStepContext } from './StepContext';
import { useAmountDue } from './useAmountDue';

interface Props {
  /** Airport codes, if the screen is about a single flight of the leg. */
  from?: string;
  to?: string;
  isSelectingSeats?: boolean;
}

const CartButton = memoExceptOnPress(({ onPress }: { onPress?: () => unknown }) => (
  <Touchable
    onPress={onPress}
    accessibilityLabel={useTranslations()('NATIVE_A11Y_CART')}
    style={styles.cart}
  >
    <View style={styles.round}>
      <Icon name="SHOPPING_CART" color="WHITE" size={scale(15)} />
    </View>
  </Touchable>
));

export const StepTotals = ({ from, to, isSelectingSeats = false }: Props) => {
  const { trip, openSummary } = useStepContext();
  const t = useTranslations();
  const due = useAmountDue(isSelectingSeats);
  if (!trip) return null;

  return (
    <View style={styles.bar}>
      <VisualFlightSectionDescription
        layout="small"
        from={from ?? trip.leg.departureAirportCode ?? ''}
        to={to ?? trip.leg.arrivalAirportCode ?? ''}
        color={colors.QV_BRAND_BLUE}
        arrowColor="QV_BRAND_BLUE"
        arrowSize={8}
        style={styles.route}
      />
      <View style={styles.due}>
        <Text variant="caption">{`${t('TRANSACT_TOTAL')}:`}</Text>
        <Price isSmall {...due} />
      </View>
      <CartButton onPress={() => openSummary(isSelectingSeats)} />
    </View>
  );
};

const { scale } = metrics;

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 8,
    minHeight: scale(50),
    paddingLeft: 16,
    paddingRight: 8,
    backgroundColor: colors.WHITE,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.GREY_LIGHT_EXTRA,
  },
  route: { flexGrow: 1 },
  due: {
    flexShrink: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    columnGap: 8,
  },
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
