import { Page } from '#/components/page/Page';
import { useVisitReport } from '#/components/page/visit-report/useVisitReport';
import { Text } from '#/components/text';
import { screenBar } from '#/config/screenBar';
import type { PropsOf } from '#/config/ScreenProps';
import type { AppDispatch } from '#/store/asyncActions';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    PROMOTION_LEGALS: {
      text: string;
    };
  }
}

interface Props extends PropsOf<'PROMOTION_LEGALS'> {
  dispatch: AppDispatch;
}

/** The small print of one promotion. */
const PromotionLegals = ({ componentId, dispatch, text }: Props) => {
  useVisitReport({ screenName: 'promotionLegals', componentId, dispatch });
  return (
    <Page ground="white">
      <Text>{text}</Text>
    </Page>
  );
};

PromotionLegals.navigatorOptions = screenBar({ hasCross: true });

export default PromotionLegals;
