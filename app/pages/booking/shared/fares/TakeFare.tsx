import { ButtonGeneral } from '#/components/controls/button-general';
import { useWork } from '#/components/controls/touchable/useWork';
import { useTexts } from '#/components/text';
import { CTAButtonColor } from '#/models/booking/brandedFareLooks';
import { isFlexFare } from '#/models/booking/brandedFares';
import type { LegFareEstimate } from '#/models/booking/LegFareEstimate';

import type { FareOffer } from './fareOffer';
import { getFareWords } from './fareWords';

interface TakeFareProps extends FareOffer {
  fare: LegFareEstimate;
  price: string;
  /** The one thing to do is named in full; beside others the price is enough. */
  isMain?: boolean;
}

/** Takes a fare for the leg. */
export const TakeFare = (props: TakeFareProps) => {
  const { leg, fare, price, isMain = false, continueWithSelectedFare } = props;
  const t = useTexts();
  const [isTaking, take] = useWork(async () => continueWithSelectedFare(leg, fare));
  const words = getFareWords(fare.fareType ?? '', leg);
  const color = CTAButtonColor(fare.fareType ?? '', isFlexFare(fare.fareType));
  const name = words && t(words.choose);
  const choose = name ? `${name} · ${price}` : price;
  return (
    <ButtonGeneral
      // Beside the fares stands the red button that goes on with the chosen one.
      type={isMain ? 'solid' : 'outline'}
      size={isMain ? 'big' : 'medium'}
      color={color}
      accessibilityLabel={choose}
      isLoading={isTaking}
      onPress={take}
    >
      {isMain ? choose : price}
    </ButtonGeneral>
  );
};
