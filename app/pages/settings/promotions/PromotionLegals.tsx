import { Page } from '#/components/page/Page';
import { useVisitReport } from '#/components/page/useVisitReport';
import { Text } from '#/components/text';
import { screenBar } from '#/config/screenBar';
import type { PropsOf } from '#/config/ScreenProps';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    PROMOTION_LEGALS: { text: string };
  }
}

/** The small print of one promotion. */
const PromotionLegals = ({ text }: PropsOf<'PROMOTION_LEGALS'>) => {
  useVisitReport('promotionLegals');
  return (
    <Page ground="white">
      <Text>{text}</Text>
    </Page>
  );
};

PromotionLegals.navigatorOptions = screenBar({ hasCross: true });

export default PromotionLegals;
