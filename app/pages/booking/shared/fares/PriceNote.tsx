import { Text, type TextProps, useTranslations } from '#/components/text';
import { getReturnFareRestriction } from '#/models/booking/brandedFares';
import type { LegFareEstimate } from '#/models/booking/LegFareEstimate';

import type { FareOffer } from './fareOffer';

interface ReturnFareNoteProps extends Pick<FareOffer, 'isReturnPending'> {
  fare: LegFareEstimate;
  style?: TextProps['style'];
}

export const ReturnFareNote = ({ fare, isReturnPending, style }: ReturnFareNoteProps) => {
  const t = useTranslations();
  const restriction = isReturnPending && getReturnFareRestriction(fare.fareType);
  return restriction ? (
    <Text variant="caption" tone="secondary" center style={style}>
      {t(`NATIVE_BOOKING_RESULT_BINDS_${restriction}`)}
    </Text>
  ) : null;
};

type PriceNoteProps = ReturnFareNoteProps & Pick<FareOffer, 'showTUATag'>;

export const PriceNote = ({ showTUATag, ...returnFareProps }: PriceNoteProps) => {
  const t = useTranslations();
  return (
    <>
      <Text variant="caption" tone="secondary" center>
        {[
          t('NATIVE_FARE_PRICE_PER_ADULT'),
          ...(showTUATag ? [t('NATIVE_BOOKING_RESULT_WITHOUT_FEE')] : []),
        ].join(', ')}
      </Text>
      <ReturnFareNote {...returnFareProps} />
    </>
  );
};
