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
  /** The one thing to do is named in full; beside others the price is enough. */
  isPrimary?: boolean;
}

/** Takes a fare for the leg. */
export const SelectFareButton = (props: SelectFareButtonProps) => {
  const { leg, fare, price, isPrimary = false, continueWithSelectedFare } = props;
  const t = useTranslations();
  const [isTaking, take] = useAsyncCallback(async () => continueWithSelectedFare(leg, fare));
  const words = getFareTexts(fare.fareType ?? '', leg);
  const color = CTAButtonColor(fare.fareType ?? '', isFlexFare(fare.fareType));
  const name = words && t(words.selectLabel);
  const choose = name ? `${name} · ${price}` : price;
  return (
    <ButtonGeneral
      // Beside the fares stands the red button that goes on with the chosen one.
      type={isPrimary ? 'solid' : 'outline'}
      size={isPrimary ? 'big' : 'medium'}
      color={color}
      accessibilityLabel={choose}
      isLoading={isTaking}
      onPress={take}
    >
      {isPrimary ? choose : price}
    </ButtonGeneral>
  );
};
