import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { AmountRow } from '#/components/layout/amount-row';
import { Card } from '#/components/layout/card';
import { softShadow } from '#/components/layout/card/softShadow';
import { Text, useTexts } from '#/components/text';
import { formatDateMedium } from '#/config/dates';
import { MessageFormat } from '#/config/MessageFormat';
import type { TranslationKey } from '#/config/texts/translationKeys';
import { colors } from '#/config/theme';
import { getBookingSums, type SumKind } from '#/models/booking/bookingSums';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import type { RootState } from '#/store/asyncActions';
import { useConfig } from '#/store/storeHooks';

const NAMES: Readonly<Record<SumKind, TranslationKey>> = {
  flights: 'NATIVE_BOOKING_CART_STEP_TITLE_FLIGHTS',
  seats: 'NATIVE_BOOKING_CART_STEP_TITLE_SEATS',
  insurance: 'NATIVE_BOOKING_TRAVELER_INSURANCE_TITLE',
  extras: 'NATIVE_BOOKING_CART_STEP_TITLE_EXTRA',
};

/** What the chosen way to pay adds. */
const useFees = (): { key: TranslationKey; amount: number }[] => {
  const planFee = useSelector(({ booking }: RootState) => booking.MSIdetails?.total ?? 0);
  const cashFee = useSelector(
    ({ booking }: RootState) => booking.cashFeeCharge?.cashFeeCharge ?? 0,
  );
  const fees = [
    { key: 'NATIVE_BOOKING_MSI_DESCRIPTION', amount: planFee },
    { key: 'NATIVE_BOOKING_FEE_CASH_PAYMENT_DESCRIPTION', amount: cashFee },
  ] as const;
  return fees.filter(({ amount }) => amount > 0);
};

/** Who flies, where and on which day, and what it costs: read before anybody pays. */
export const Purchase = ({ cart }: { cart: BookingShoppingCartUIModel }) => {
  const t = useTexts();
  const { language } = useConfig();
  const legs = cart.fareChoices?.getAllSegments() ?? [];
  const sums = [
    ...getBookingSums(cart).map(({ kind, amount }) => ({ key: NAMES[kind], amount })),
    ...useFees(),
  ];
  return (
    <Card padding={16} style={[softShadow, styles.card]}>
      {legs.map((segments, index) => (
        <View key={index} style={styles.leg}>
          <Text variant="title">
            {`${segments[0]?.departureAirport} → ${segments.at(-1)?.arrivalAirport}`}
          </Text>
          <Text>{formatDateMedium(segments[0]?.departureDateTime ?? undefined, language)}</Text>
        </View>
      ))}
      <Text tone="quiet">
        {cart
          .getTravelersCollection()
          ?.map(({ firstName, lastName }) => `${firstName} ${lastName}`)
          .join(', ')}
      </Text>
      <View style={styles.sums}>
        {sums.map((sum) => (
          <AmountRow
            key={sum.key}
            name={<Text tone="quiet">{t(sum.key)}</Text>}
            amount={<Text variant="figure">{MessageFormat.formatCurrency(sum.amount, true)}</Text>}
          />
        ))}
      </View>
    </Card>
  );
};

const styles = StyleSheet.create({
  card: { gap: 8 },
  leg: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  sums: {
    paddingTop: 8,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.GREY_LIGHT_EXTRA,
  },
});
