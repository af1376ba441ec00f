import { StyleSheet, View } from 'react-native';

import { AmountRow } from '#/components/layout/AmountRow';
import { TAX_NAMES } from '#/components/payment/taxNames';
import { Text, type TextVariant, useTranslations } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import type { TranslationKey } from '#/config/texts/translationKeys';
import { getValueAddedTax, type PassengerTotals } from '#/models/booking/flightTotals';

const PASSENGER_COUNT_KEYS: Readonly<
  Record<string, 'ADULTS' | 'CHILDREN' | 'INFANTS' | undefined>
> = {
  ADULT: 'ADULTS',
  INFANT: 'INFANTS',
};

const NAMES: Readonly<Record<string, TranslationKey | undefined>> = {
  ...TAX_NAMES,
  feeEquipaje: 'NATIVE_BKN_CART_YRI',
  feeCombustible: 'NATIVE_BKN_CART_YQF',
};

interface RowProps {
  name: string;
  amount: number;
  variant?: TextVariant;
  currencyCode?: string | null;
}

export const PriceLine = ({ name, amount, variant = 'body', currencyCode }: RowProps) => (
  <AmountRow
    name={<Text variant={variant}>{name}</Text>}
    amount={
      <Text variant={variant}>
        {MessageFormat.formatPrice(amount, currencyCode, { alwaysShowsCents: true })}
      </Text>
    }
  />
);

const Detail = ({ name, amount }: Pick<RowProps, 'name' | 'amount'>) => (
  <AmountRow
    name={<Text tone="secondary">{name}</Text>}
    amount={
      <Text tone="secondary">
        {MessageFormat.formatCurrency(amount, { alwaysShowsCents: true })}
      </Text>
    }
    style={styles.detail}
  />
);

const PassengerTypeSection = ({ kind }: { kind: PassengerTotals }) => {
  const t = useTranslations();
  const passengerLabel = t.plural(
    `NATIVE_BKN_CART_${PASSENGER_COUNT_KEYS[kind.paxType ?? ''] ?? 'CHILDREN'}`,
    kind.quantity,
  );
  const taxes = Object.entries(kind.totalTaxDetailsForPassengersType);
  const valueAddedTax = getValueAddedTax(kind);
  const getName = (code: string) => (NAMES[code] ? t(NAMES[code]) : code);
  return (
    <View style={styles.kind}>
      <PriceLine
        variant="title"
        name={`${kind.quantity} ${passengerLabel}`}
        amount={kind.totalForPassengersType}
      />
      <PriceLine
        name={t('NATIVE_BKN_CART_FLIGHT_FEES')}
        amount={kind.totalFlightAndFeesForPassengersType}
      />
      <Detail
        name={t('NATIVE_BKN_CART_TICKET', { people: passengerLabel })}
        amount={kind.totalBaseForPassengersType}
      />
      {Object.entries(kind.totalFeesForPassengersType).map(([fee, amount]) => (
        <Detail key={fee} name={getName(fee)} amount={amount} />
      ))}
      <PriceLine name={t('NATIVE_BKN_CART_TOTAL_TAXES')} amount={kind.totalTaxForPassengersType} />
      {taxes
        .filter(([code]) => code !== 'IVA')
        .map(([code, amount]) => (
          <Detail key={code} name={getName(code)} amount={amount} />
        ))}
      {valueAddedTax > 0 && <Detail name={getName('IVA')} amount={valueAddedTax} />}
    </View>
  );
};

export const PassengerPriceBreakdown = ({
  passengers,
}: {
  passengers: readonly PassengerTotals[];
}) => (
  <View style={styles.kinds}>
    {passengers.map((kind, index) => (
      <PassengerTypeSection key={index} kind={kind} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  kinds: { gap: 20 },
  kind: { gap: 6 },
  detail: { paddingLeft: 12 },
});
