import { StyleSheet, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import OverlayBigHeaderModalWrapper from '#/components/overlays/overlay-big-header-modal-wrapper/OverlayBigHeaderModalWrapper';
import { Text, useTranslations } from '#/components/text';

interface Props {
  isVisible: boolean;
  onClose: () => void;
}

const TEXT_PREFIX = 'NATIVE_BOOKING_MODAL_AGE_RESTRICTION_';

export const AgeRestriction = ({ isVisible, onClose }: Props) => {
  const t = useTranslations();
  return (
    <OverlayBigHeaderModalWrapper
      visible={isVisible}
      title={t(`${TEXT_PREFIX}TITLE`)}
      warningModal
      onPress={onClose}
    >
      <View style={styles.body}>
        <Text>{t(`${TEXT_PREFIX}CONTENT`)}</Text>
        <ButtonGeneral size="big" type="outline" color="QV_LIGHT_BLUE" onPress={onClose}>
          {t(`${TEXT_PREFIX}CTA`)}
        </ButtonGeneral>
      </View>
    </OverlayBigHeaderModalWrapper>
  );
};

const styles = StyleSheet.create({ body: { gap: 16, padding: 20 } });
