import { ScrollView, StyleSheet } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general';
import { PageMessage } from '#/components/page/PageMessage';
import { useTexts } from '#/components/text';
import type { ScreenName } from '#/config/ScreenNames';
import { colors } from '#/config/theme';
import { useIsFlowLoading } from '#/flows/engine/advances';
import type { Flow } from '#/flows/engine/Flow';
import { Navigation } from '#/platform/navigation';

interface Props {
  componentId: string;
  pageName: ScreenName;
  onComplete?: () => void;
  onAccept?: (...answer: unknown[]) => void;
  /** Given to the one question that asks for some of them. */
  travelers?: unknown;
  flowObject?: Flow;
}

/** Stands in for a screen that is not built yet, with a way on, so that every road can be walked. */
const Placeholder = (props: Props) => {
  const t = useTexts();
  const { componentId, pageName, onComplete, onAccept, flowObject } = props;
  const isFlowLoading = useIsFlowLoading(componentId);
  const ownPage = flowObject?.getCurrentPageFlowByPath(pageName);
  const hasNextStep = ownPage && flowObject?.getNextPageFlowByPageFlow(ownPage) !== undefined;
  const goOn = () => {
    if (onComplete) onComplete();
    else if (onAccept) onAccept(...(props.travelers ? [[], componentId] : [componentId]));
    else if (hasNextStep) flowObject.next({ props });
    else void Navigation.leave(componentId);
  };
  const isOnTheWay = onComplete || onAccept || hasNextStep;
  const hasWayOn = isOnTheWay || Navigation.canLeave(componentId);

  return (
    <ScrollView style={styles.ground} contentContainerStyle={styles.content}>
      <PageMessage title={t('NATIVE_SCREEN_NOT_BUILT')}>
        {hasWayOn && (
          <ButtonGeneral
            size="big"
            type="outline"
            color="QV_LIGHT_BLUE"
            isLoading={isFlowLoading}
            onPress={goOn}
          >
            {t(isOnTheWay ? 'NATIVE_PURCHASEEXTRA_EXTRA_CONTINUE' : 'NATIVE_A11Y_BACK')}
          </ButtonGeneral>
        )}
      </PageMessage>
    </ScrollView>
  );
};

export default Placeholder;

const styles = StyleSheet.create({
  ground: { flex: 1, backgroundColor: colors.GREY_BACKGROUND },
  content: { flexGrow: 1 },
});
