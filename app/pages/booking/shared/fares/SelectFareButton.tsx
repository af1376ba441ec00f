import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { useAsyncCallback } from '#/components/controls/touchable/useAsyncCallback';
import { useTranslations } from '#/components/text';
import { CTAButtonColor } from '#/models/booking/brandedFareStyles';
import { isFlexFare } from '#/models/booking/brandedFares';
import type { LegFareEstimate } from '#/models/booking/LegFareEstimate';

import type { FareOffer } from './fareOffer';
import { getFareTexts } from './getFareTexts';

interface SelectFareButtonProps extends FareOffer {
  fare: LegFareEstimate;
  price: string;
  isPrimary?: boolean;
}

export const SelectFareButton = (props: SelectFareButtonProps) => {
  const { leg, fare, price, isPrimary = false, continueWithSelectedFare } = props;
  const t = useTranslations();
  const [isSelecting, selectFare] = useAsyncCallback(async () =>
    continueWithSelectedFare(leg, fare),
  );
  const fareTexts = getFareTexts(fare.fareType ?? '', leg);
  const color = CTAButtonColor(fare.fareType ?? '', isFlexFare(fare.fareType));
  const name = fareTexts && t(fareTexts.selectLabel);
  const label = name ? `${name} · ${price}` : price;
  return (
    <ButtonGeneral
      // In the list of flights, the only solid button is the one that continues with the selected
      // fare.
      type={isPrimary ? 'solid' : 'outline'}
      size={isPrimary ? 'big' : 'medium'}
      color={color}
      accessibilityLabel={label}
      isLoading={isSelecting}
      onPress={selectFare}
    >
      {isPrimary ? label : price}
    </ButtonGeneral>
  );
};
