import { Text, useTexts } from '#/components/text';

interface Props {
  /** The airline has a price for each flight, or one for all of them. */
  product?: { currencyPerSegmentArray?: readonly unknown[] | null } | null;
}

/** Stands below the price of an extra, and says for what one pays it. */
export const PriceUnit = ({ product }: Props) => {
  const t = useTexts();
  return (
    <Text variant="caption" tone="quiet">
      {t(
        product?.currencyPerSegmentArray?.length
          ? 'NATIVE_BOOKING_ANCILLARY_PRICE_PER_FLIGHT'
          : 'NATIVE_BOOKING_ANCILLARY_PRICE_PER_ITEM',
      )}
    </Text>
  );
};
