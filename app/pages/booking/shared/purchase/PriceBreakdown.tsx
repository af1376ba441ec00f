import { StyleSheet, View } from 'react-native';

import { AmountRow } from '#/components/layout/amount-row';
import { Text, type TextVariant, useTexts } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import type { TranslationKey } from '#/config/texts/translationKeys';
import { getValueAddedTax, type PassengerTotals } from '#/models/booking/flightTotals';

const PEOPLE: Readonly<Record<string, 'ADULTS' | 'CHILDREN' | 'INFANTS' | undefined>> = {
  ADULT: 'ADULTS',
  INFANT: 'INFANTS',
};

const FEES: Readonly<Record<string, TranslationKey | undefined>> = {
  feeEquipaje: 'NATIVE_BKN_CART_YRI',
  feeCombustible: 'NATIVE_BKN_CART_YQF',
};

/** By these codes the airline names the fee of an airport. */
const AIRPORT_FEES = ['TUA', 'X1', 'X2'];

interface RowProps {
  name: string;
  amount: number;
  variant?: TextVariant;
}

export const PriceLine = ({ name, amount, variant = 'body' }: RowProps) => (
  <AmountRow
    name={<Text variant={variant}>{name}</Text>}
    amount={<Text variant={variant}>{MessageFormat.formatCurrency(amount, true)}</Text>}
  />
);

const Detail = ({ name, amount }: RowProps) => (
  <AmountRow
    name={<Text tone="quiet">{name}</Text>}
    amount={<Text tone="quiet">{MessageFormat.formatCurrency(amount, true)}</Text>}
    style={styles.detail}
  />
);

const OfKind = ({ kind }: { kind: PassengerTotals }) => {
  const t = useTexts();
  const people = PEOPLE[kind.paxType ?? ''] ?? 'CHILDREN';
  const taxes = Object.entries(kind.totalTaxDetailsForPassengersType);
  const valueAddedTax = getValueAddedTax(kind);
  return (
    <View style={styles.kind}>
      <PriceLine
        variant="title"
        name={t.count(`NATIVE_NUMBER_OF_${people}`, kind.quantity)}
        amount={kind.totalForPassengersType}
      />
      <PriceLine
        name={t('NATIVE_BKN_CART_FLIGHT_FEES')}
        amount={kind.totalFlightAndFeesForPassengersType}
      />
      <Detail name={t('NATIVE_BKN_CART_TICKET')} amount={kind.totalBaseForPassengersType} />
      {Object.entries(kind.totalFeesForPassengersType).map(([fee, amount]) => (
        <Detail key={fee} name={FEES[fee] ? t(FEES[fee]) : fee} amount={amount} />
      ))}
      <PriceLine name={t('NATIVE_BKN_CART_TOTAL_TAXES')} amount={kind.totalTaxForPassengersType} />
      {taxes
        .filter(([code]) => code !== 'IVA')
        .map(([code, amount]) => (
          <Detail
            key={code}
            name={AIRPORT_FEES.includes(code) ? t('NATIVE_TUA_DESCRIPTION_MODAL_TITLE') : code}
            amount={amount}
          />
        ))}
      {valueAddedTax > 0 && (
        <Detail name={t('NATIVE_BOOKING_CART_TAXES_TITLE_IVA')} amount={valueAddedTax} />
      )}
    </View>
  );
};

/** What the flights cost for each kind of passenger, from `getTotalBookingCartAndTaxes`. */
export const PriceBreakdown = ({ passengers }: { passengers: readonly PassengerTotals[] }) => (
  <View style={styles.kinds}>
    {passengers.map((kind, place) => (
      <OfKind key={place} kind={kind} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  kinds: { gap: 20 },
  kind: { gap: 6 },
  detail: { paddingLeft: 12 },
});
