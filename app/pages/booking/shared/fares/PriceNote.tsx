import { Text, useTexts } from '#/components/text';

import type { FareOffer } from './fareOffer';

/** For whom a fare's price is, and what it leaves out. */
export const PriceNote = ({ showTUATag }: Pick<FareOffer, 'showTUATag'>) => {
  const t = useTexts();
  return (
    <Text variant="caption" tone="quiet" center>
      {[
        t('NATIVE_FARE_PRICE_PER_ADULT'),
        ...(showTUATag ? [t('NATIVE_BOOKING_RESULT_WITHOUT_FEE')] : []),
      ].join(', ')}
    </Text>
  );
};
