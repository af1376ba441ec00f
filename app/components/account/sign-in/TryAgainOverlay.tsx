import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general';
import { OverlayModalWrapper } from '#/components/overlays/overlay-modal-wrapper';
import { Text, useTexts } from '#/components/text';
import { colors } from '#/config/theme';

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
  const t = useTexts();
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
      <View style={styles.content}>
        <Text variant="lead" tone="quiet" style={styles.text}>
          {told?.text}
        </Text>
        <View style={styles.button}>
          <ButtonGeneral size="big" onPress={onClose}>
            {t('NATIVE_LOGIN_TRY_AGAIN')}
          </ButtonGeneral>
        </View>
      </View>
    </OverlayModalWrapper>
  );
};

const styles = StyleSheet.create({
  content: { paddingTop: 8 },
  text: { marginHorizontal: 27, marginBottom: 27 },
  button: {
    padding: 20,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.GREY_LIGHT,
  },
});
