import { ScrollView, StyleSheet } from 'react-native';

import { useVisitReport } from '#/components/page/visit-report/useVisitReport';
import { Text } from '#/components/text';
import type { PropsOf } from '#/config/ScreenProps';
import { closeNavigationButton } from '#/config/tabs';
import { colors } from '#/config/theme';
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
    <ScrollView style={styles.page}>
      <Text style={styles.text}>{text}</Text>
    </ScrollView>
  );
};

PromotionLegals.navigatorButtons = { rightButtons: [closeNavigationButton] };

export default PromotionLegals;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.WHITE },
  text: { margin: 20 },
});
