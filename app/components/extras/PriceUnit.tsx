import { Text, useTranslations } from '#/components/text';

interface Props {
  isPerLeg?: boolean;
  product?: { currencyPerSegmentArray?: readonly unknown[] | null } | null;
}

export const PriceUnit = ({ product, isPerLeg = false }: Props) => {
  const t = useTranslations();
  const defaultUnit = isPerLeg ? 'LEG' : 'ITEM';
  return (
    <Text variant="caption" tone="secondary">
      {t(
        `NATIVE_BOOKING_ANCILLARY_PRICE_PER_${product?.currencyPerSegmentArray?.length ? 'FLIGHT' : defaultUnit}`,
      )}
    </Text>
  );
};
