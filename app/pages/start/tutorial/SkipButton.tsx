import { StyleSheet, View } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import { TransitionView } from '#/components/page/motion/TransitionView';
import Touchable from '#/components/controls/touchable/Touchable';
import { Text, useTranslations } from '#/components/text';

interface Props {
  isFaded: boolean;
  top: number;
  onPress: () => void;
}

const SkipButton = ({ isFaded, top, onPress }: Props) => {
  const t = useTranslations();
  return (
    <TransitionView
      to={{ opacity: isFaded ? 0 : 1 }}
      duration={300}
      style={[styles.container, { top }]}
    >
      <Touchable onPress={onPress}>
        <View style={styles.button}>
          <Text variant="title" tone="inverse">
            {t('NATIVE_ONBOARDING_BUTTON_SKIP')}
          </Text>
          <Icon name="ARROW_LEFT_1" color="WHITE" size={16} lineHeight={16} flip />
        </View>
      </Touchable>
    </TransitionView>
  );
};

export default SkipButton;

const styles = StyleSheet.create({
  container: { position: 'absolute', right: 8 },
  button: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
  },
});
