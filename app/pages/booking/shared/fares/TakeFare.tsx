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
  /**
   * The one thing to do, or an upgrade, which is named by its price alone. A plain one leaves the price out: below it
   * the page tells what everybody pays.
   */
  look?: 'main' | 'plain' | 'upgrade';
}

/** Takes a fare for the leg. */
export const TakeFare = (props: TakeFareProps) => {
  const { leg, fare, price, look = 'plain', continueWithSelectedFare } = props;
  const t = useTexts();
  const [isTaking, take] = useWork(async () => continueWithSelectedFare(leg, fare));
  const words = getFareWords(fare.fareType ?? '', leg);
  const color = CTAButtonColor(fare.fareType ?? '', isFlexFare(fare.fareType));
  const name = words && t(words.choose);
  const choose = name ? `${name} · ${price}` : price;
  const text = { main: choose, upgrade: price, plain: name ?? price }[look];
  return (
    <ButtonGeneral
      // Beside the fares stands the red button that goes on with the chosen one.
      type={look === 'main' ? 'solid' : 'outline'}
      size={look === 'main' ? 'big' : 'medium'}
      color={color}
      accessibilityLabel={look === 'upgrade' ? choose : text}
      isLoading={isTaking}
      onPress={take}
    >
      {text}
    </ButtonGeneral>
  );
};
