import { Text, View } from 'react-native';
import { ButtonGeneral } from '#/components/button-general';
import { overlayStyles } from '#/components/form/signIn.styles';
import { errorText } from '#/components/form/validation/signInErrorText';
import { OverlayModalWrapper } from '#/components/overlay-modal-wrapper';
import TranslateManager from '#/config/TranslateManager';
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
      <View style={overlayStyles.overlayContainer}>
        <Text style={overlayStyles.overlayGrayText}>{text}</Text>
        <View style={overlayStyles.overlayButtonWrapper}>
          <ButtonGeneral onPress={onClose}>
            {TranslateManager.get('NATIVE_LOGIN_TRY_AGAIN')}
          </ButtonGeneral>
        </View>
      </View>
    </OverlayModalWrapper>
  );
};
