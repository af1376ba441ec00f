import { Page } from '#/components/page/Page';
import { useTrackScreenView } from '#/components/page/useTrackScreenView';
import { Text } from '#/components/text';
import { createTopBar } from '#/config/createTopBar';
import type { PropsOf } from '#/config/ScreenProps';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    PROMOTION_LEGALS: { text: string };
  }
}

const PromotionLegals = ({ text }: PropsOf<'PROMOTION_LEGALS'>) => {
  useTrackScreenView('promotionLegals');
  return (
    <Page background="white">
      <Text>{text}</Text>
    </Page>
  );
};

PromotionLegals.navigatorOptions = createTopBar({ showClose: true });

export default PromotionLegals;
