import { useState } from 'react';
import { Text, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general';
import { overlayStyles } from '#/components/form/signIn.styles';
import { OverlayModalWrapper } from '#/components/overlays/overlay-modal-wrapper';
import TranslateManager from '#/config/TranslateManager';

interface Failure {
  title: string;
  text: string;
}

interface Props {
  /** What is told; nothing closes the overlay. */
  failure?: Failure;
  onClose: () => void;
}

/** Tells what went wrong and leads back to the form, where everything typed still stands. */
export const TryAgainOverlay = ({ failure, onClose }: Props) => {
  // The words stay while the overlay fades out.
  const [told, setTold] = useState(failure);
  if (failure && (failure.title !== told?.title || failure.text !== told.text)) setTold(failure);

  return (
    <OverlayModalWrapper
      icon="WARNING"
      iconColor="QV_BRAND_BLUE"
      onPress={onClose}
      showClose={false}
      title={told?.title}
      visible={failure !== undefined}
    >
      <View style={overlayStyles.overlayContainer}>
        <Text style={overlayStyles.overlayGrayText}>{told?.text}</Text>
        <View style={overlayStyles.overlayButtonWrapper}>
          <ButtonGeneral onPress={onClose}>
            {TranslateManager.get('NATIVE_LOGIN_TRY_AGAIN')}
          </ButtonGeneral>
        </View>
      </View>
    </OverlayModalWrapper>
  );
};
