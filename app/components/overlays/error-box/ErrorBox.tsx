import { ActivityIndicator, Platform, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { BareButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import ButtonIcon from '#/components/controls/button-icon/ButtonIcon';
import { TransitionView } from '#/components/page/motion/TransitionView';
import { Text, useTranslations } from '#/components/text';
import type { TranslationKey } from '#/config/texts/translationKeys';
import { colors } from '#/config/theme';
import { ModalWindow } from '#/platform/navigation';

import { ClosingErrorBoundary } from './ClosingErrorBoundary';

/** These codes are not errors of the app: the cart was paid or changed on another device. */
const TITLES: Partial<Record<string | number, TranslationKey>> = {
  CART_PAID: 'NATIVE_ALERT_PAID',
  CART_EXPIRATION_ERROR: 'NATIVE_ALERT_OUTDATED',
};

interface Props {
  message: string;
  /**
   * Shown below the message if it contains a digit, so that the user can tell it to an agent on the
   * phone.
   */
  code?: string | number;
  isLoading?: boolean;
  buttonLabel?: string | null;
  backdropOpacity: number;
  isClosing?: boolean;
  onClose: () => void;
  onPress: () => void;
}

const Box = ({
  message,
  code,
  isLoading = false,
  buttonLabel,
  backdropOpacity,
  isClosing = false,
  onClose,
  onPress,
}: Props) => {
  const t = useTranslations();
  const { bottom } = useSafeAreaInsets();
  const title = t(TITLES[code ?? ''] ?? 'NATIVE_ALERT_ERROR_PROBLEM');
  // Android's back button does not close an error.
  const goBack = () => Platform.OS === 'web' && onClose();
  return (
    <ModalWindow isOpen isAlert label={title} onBack={goBack}>
      <View aria-live="assertive" style={styles.window}>
        <TransitionView
          from={{ opacity: 0 }}
          to={{ opacity: isClosing ? 0 : backdropOpacity }}
          duration={300}
          style={[StyleSheet.absoluteFill, styles.background]}
        />
        <TransitionView
          from={{ opacity: 1, translateY: 400 }}
          to={{ opacity: 1, translateY: isClosing ? 400 : 0 }}
          duration={300}
          style={[styles.box, { marginBottom: 16 + bottom }]}
        >
          <ButtonIcon
            icon="CROSS"
            color="QV_BRAND_BLUE"
            fontSize={18}
            lineHeight={18}
            touchablePadding={10}
            accessibilityLabel={t('NATIVE_BUTTON_CLOSE')}
            style={styles.closeButton}
            onPress={onClose}
            testID="ERROR_CROSS"
          />
          <Text level={2} variant="heading" center style={styles.title}>
            {title}
          </Text>
          <ScrollView style={styles.scroll} contentContainerStyle={styles.message}>
            {isLoading ? (
              <ActivityIndicator
                accessibilityLabel={t('NATIVE_A11Y_LOADING')}
                size="large"
                color={colors.QV_BRAND_BLUE}
              />
            ) : (
              <Text variant="lead" center>
                {message}
              </Text>
            )}
          </ScrollView>
          <BareButtonGeneral
            color="WHITE"
            textColor="QV_BRAND_BLUE"
            size="big"
            onPress={onPress}
            testID="ERROR_BUTTON"
          >
            {buttonLabel ?? t('NATIVE_ALERT_ERROR_CLOSE')}
          </BareButtonGeneral>
          {/\d/.test(String(code)) ? (
            <Text variant="caption" center style={styles.code}>
              {code}
            </Text>
          ) : null}
        </TransitionView>
      </View>
    </ModalWindow>
  );
};

const ErrorBox = (props: Props) => (
  <ClosingErrorBoundary onClose={props.onClose}>
    <Box {...props} />
  </ClosingErrorBoundary>
);

export default ErrorBox;

const styles = StyleSheet.create({
  window: { flex: 1, justifyContent: 'flex-end' },
  background: { backgroundColor: colors.BLACK },
  box: {
    maxHeight: '80%',
    marginHorizontal: 16,
    padding: 24,
    borderRadius: 16,
    backgroundColor: colors.QV_YELLOW,
  },
  closeButton: { position: 'absolute', top: 4, right: 4, zIndex: 1 },
  title: { paddingHorizontal: 24 },
  scroll: { flexGrow: 0 },
  message: { minHeight: 64, justifyContent: 'center', paddingVertical: 16 },

  code: { marginTop: 12 },
});
