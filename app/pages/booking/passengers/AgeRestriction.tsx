import { StyleSheet, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import OverlayBigHeaderModalWrapper from '#/components/overlays/overlay-big-header-modal-wrapper/OverlayBigHeaderModalWrapper';
import { Text, useTranslations } from '#/components/text';

interface Props {
  isVisible: boolean;
  onClose: () => void;
}

const WARNING = 'NATIVE_BOOKING_MODAL_AGE_RESTRICTION_';

/** Says with whom children travel. */
export const AgeRestriction = ({ isVisible, onClose }: Props) => {
  const t = useTranslations();
  return (
    <OverlayBigHeaderModalWrapper
      visible={isVisible}
      title={t(`${WARNING}TITLE`)}
      warningModal
      onPress={onClose}
    >
      <View style={styles.body}>
        <Text>{t(`${WARNING}CONTENT`)}</Text>
        <ButtonGeneral size="big" type="outline" color="QV_LIGHT_BLUE" onPress={onClose}>
          {t(`${WARNING}CTA`)}
        </ButtonGeneral>
      </View>
    </OverlayBigHeaderModalWrapper>
  );
};

const styles = StyleSheet.create({ body: { gap: 16, padding: 20 } });
