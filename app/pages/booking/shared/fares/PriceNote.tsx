import { Text, type TextProps, useTranslations } from '#/components/text';
import { getReturnFareRestriction } from '#/models/booking/brandedFares';
import type { LegFareEstimate } from '#/models/booking/LegFareEstimate';

import type { FareOffer } from './fareOffer';

interface ReturnFareNoteProps extends Pick<FareOffer, 'isReturnPending'> {
  fare: LegFareEstimate;
  style?: TextProps['style'];
}

/** Says where a fare on the way out decides on the way back too. */
export const ReturnFareNote = ({ fare, isReturnPending, style }: ReturnFareNoteProps) => {
  const t = useTranslations();
  const binding = isReturnPending && getReturnFareRestriction(fare.fareType);
  return binding ? (
    <Text variant="caption" tone="quiet" center style={style}>
      {t(`NATIVE_BOOKING_RESULT_BINDS_${binding}`)}
    </Text>
  ) : null;
};

type PriceNoteProps = ReturnFareNoteProps & Pick<FareOffer, 'showTUATag'>;

/** For whom a fare's price is, what it leaves out, and what else one decides with it. */
export const PriceNote = ({ showTUATag, ...wayBack }: PriceNoteProps) => {
  const t = useTranslations();
  return (
    <>
      <Text variant="caption" tone="quiet" center>
        {[
          t('NATIVE_FARE_PRICE_PER_ADULT'),
          ...(showTUATag ? [t('NATIVE_BOOKING_RESULT_WITHOUT_FEE')] : []),
        ].join(', ')}
      </Text>
      <ReturnFareNote {...wayBack} />
    </>
  );
};
