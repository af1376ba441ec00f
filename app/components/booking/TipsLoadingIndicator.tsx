import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import Markdown, { type MarkdownNode } from '#/components/content/markdown/Markdown';
import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { LoadingIndicator } from '#/components/page/LoadingIndicator';
import { TransitionView } from '#/components/page/motion/TransitionView';
import { useHasElapsed } from '#/components/page/useHasElapsed';
import { Text, useTranslations } from '#/components/text';
import { colors } from '#/config/theme';
import { checkIsSignedIn } from '#/store/sessionSelectors';

interface TipsLoadingIndicatorProps {
  index: 1 | 2 | 3 | 4 | 5;
  onFlowExit?: () => unknown;
}

const EXIT_BUTTON_DELAY_MS = 5000;
const HIDDEN_BELOW = { opacity: 0, translateY: 16 };
const SHOWN = { opacity: 1 };

const Title = ({ children }: MarkdownNode) => (
  <Text level={2} variant="heading" center>
    {children}
  </Text>
);

const Tip = ({ children }: MarkdownNode) => (
  <Text tone="secondary" center style={styles.text}>
    {children}
  </Text>
);

export const TipsLoadingIndicator = ({ index, onFlowExit }: TipsLoadingIndicatorProps) => {
  const t = useTranslations();
  const audience = useSelector(checkIsSignedIn) ? 'USER' : 'GUEST';
  const showsExit = useHasElapsed(EXIT_BUTTON_DELAY_MS);
  return (
    <View style={styles.page}>
      <View style={styles.plane}>
        <LoadingIndicator />
      </View>
      <TransitionView from={HIDDEN_BELOW} to={SHOWN} duration={300}>
        <Markdown rules={{ paragraph: Title }}>
          {t(`NATIVE_BOOKING_HINTS_LOADER_${audience}_TITLE_${index}`)}
        </Markdown>
        <Markdown rules={{ paragraph: Tip }}>
          {t(`NATIVE_BOOKING_HINTS_LOADER_${audience}_TEXT_${index}`)}
        </Markdown>
      </TransitionView>
      <View style={styles.exit}>
        {onFlowExit && showsExit && (
          <TransitionView from={{ opacity: 0 }} to={SHOWN} duration={300}>
            <ButtonGeneral size="small" type="outline" color="QV_LIGHT_BLUE" onPress={onFlowExit}>
              {t('NATIVE_BUTTON_CANCEL')}
            </ButtonGeneral>
          </TransitionView>
        )}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  page: {
    flex: 1,
    justifyContent: 'center',
    padding: 24,
    backgroundColor: colors.WHITE,
  },
  plane: { height: 140 },
  text: { marginTop: 8 },
  exit: { height: 48, marginTop: 40, alignItems: 'center' },
});
