import { StyleSheet, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general';
import { Icon } from '#/components/controls/icon';
import { Text, useTexts } from '#/components/text';
import { colors } from '#/config/theme';

interface FailedProps {
  /** What happened, what is safe and what to do, where the page knows more than that. */
  title?: string;
  text?: string;
  onRetry: () => unknown;
}

/** Stands in place of what could not be loaded, and offers another try. */
export const Failed = ({ title, text, onRetry }: FailedProps) => {
  const t = useTexts();
  return (
    <View role="alert" style={styles.place}>
      <View style={styles.circle}>
        <Icon name="WARNING" size={28} lineHeight={28} color="QV_LIGHT_BLUE" />
      </View>
      <Text variant="heading" level={2} center>
        {title ?? t('NATIVE_SCREEN_FAILURE_TITLE')}
      </Text>
      <Text tone="quiet" center>
        {text ?? t('NATIVE_SCREEN_FAILURE_TEXT')}
      </Text>
      <ButtonGeneral size="big" requireInternet onPress={onRetry} style={styles.button}>
        {t('NATIVE_SCREEN_FAILURE_RETRY')}
      </ButtonGeneral>
    </View>
  );
};

const styles = StyleSheet.create({
  place: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 8, padding: 24 },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 64,
    height: 64,
    marginBottom: 8,
    borderRadius: 32,
    backgroundColor: colors.QV_LIGHT_BLUE_ULTRA,
  },
  button: { alignSelf: 'stretch', marginTop: 16 },
});
