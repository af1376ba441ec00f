import { StyleSheet, Text, View } from 'react-native';
import { ButtonGeneral } from '#/components/button-general';
import { errorText } from '#/components/form/validation/signInErrorText';
import { OverlayModalWrapper } from '#/components/overlay-modal-wrapper';
import TranslateManager from '#/config/TranslateManager';
import { colors, fonts, metrics } from '#/config/theme';
import { useFailureText } from './useFailureText';

interface Props {
  /** Of the failure; nothing while there is none. */
  code: string | undefined;
  language: string;
  onClose: () => void;
}

/** Tells that the card was not saved. What was typed is still there when it closes. */
export const FailureOverlay = ({ code, language, onClose }: Props) => {
  const text = useFailureText(code, language);
  return (
    <OverlayModalWrapper
      icon="WARNING"
      iconColor="QV_BRAND_BLUE"
      onPress={onClose}
      showClose={false}
      title={TranslateManager.get(errorText(code).title)}
      visible={text !== undefined}
    >
      <View style={styles.content}>
        <Text style={styles.text}>{text}</Text>
        <ButtonGeneral onPress={onClose}>
          {TranslateManager.get('NATIVE_LOGIN_TRY_AGAIN')}
        </ButtonGeneral>
      </View>
    </OverlayModalWrapper>
  );
};

const styles = StyleSheet.create({
  content: { gap: 20, padding: 20 },
  text: {
    color: colors.GREY,
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
    fontSize: metrics.fontMedium,
  },
});
