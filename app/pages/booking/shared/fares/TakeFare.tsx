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
  /** Beside others, or the one thing to do; an upgrade is named by its price alone. */
  look?: 'main' | 'plain' | 'upgrade';
}

/** Takes a fare for the leg. */
export const TakeFare = (props: TakeFareProps) => {
  const { leg, fare, price, look = 'plain', continueWithSelectedFare } = props;
  const t = useTexts();
  const [isTaking, take] = useWork(async () => continueWithSelectedFare(leg, fare));
  const words = getFareWords(fare.fareType ?? '', leg.hasAllAltivaLightSegments());
  const color = CTAButtonColor(fare.fareType ?? '', isFlexFare(fare.fareType));
  const choose = words ? `${t(words.choose)} · ${price}` : price;
  return (
    <ButtonGeneral
      size={look === 'main' ? 'big' : 'medium'}
      color={color}
      accessibilityLabel={choose}
      isLoading={isTaking}
      onPress={take}
    >
      {look === 'upgrade' ? price : choose}
    </ButtonGeneral>
  );
};
