import { Text, useTranslations } from '#/components/text';

interface Props {
  /** Each way costs the price again. */
  isPerLeg?: boolean;
  /** The airline has a price for each flight, or one for all of them. */
  product?: { currencyPerSegmentArray?: readonly unknown[] | null } | null;
}

/** Stands below the price of an extra, and says for what one pays it. */
export const PriceUnit = ({ product, isPerLeg = false }: Props) => {
  const t = useTranslations();
  const ofAll = isPerLeg ? 'LEG' : 'ITEM';
  return (
    <Text variant="caption" tone="quiet">
      {t(
        `NATIVE_BOOKING_ANCILLARY_PRICE_PER_${product?.currencyPerSegmentArray?.length ? 'FLIGHT' : ofAll}`,
      )}
    </Text>
  );
};
