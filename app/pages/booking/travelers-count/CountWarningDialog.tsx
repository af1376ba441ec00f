import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import Markdown from '#/components/content/markdown/Markdown';
import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import OverlayBigHeaderModalWrapper from '#/components/overlays/overlay-big-header-modal-wrapper/OverlayBigHeaderModalWrapper';
import { Text, useTranslations } from '#/components/text';
import { getStorefrontData } from '#/store/sessionSelectors';

import type { CountWarning } from './countPassengers';

interface Props {
  warning: CountWarning;
  isVisible: boolean;
  onClose: () => void;
}

export const CountWarningDialog = ({ warning, isVisible, onClose }: Props) => {
  const t = useTranslations();
  // The number is part of a link, which must not contain spaces.
  const phone = useSelector(getStorefrontData)?.contactNumber?.replaceAll(' ', '') ?? '';
  return (
    <OverlayBigHeaderModalWrapper
      onPress={onClose}
      title={t(`NATIVE_PASSENGERS_MODAL_${warning}_TITLE`)}
      visible={isVisible}
    >
      <View style={styles.body}>
        <Text tone="secondary">{t(`NATIVE_PASSENGERS_MODAL_${warning}_BODY`)}</Text>
        <Markdown>{t(`NATIVE_PASSENGERS_MODAL_${warning}_CTA`, { phone })}</Markdown>
        <ButtonGeneral color="QV_LIGHT_BLUE" onPress={onClose} size="big" type="outline">
          {t('NATIVE_PASSENGERS_MODAL_CLOSE_CTA')}
        </ButtonGeneral>
      </View>
    </OverlayBigHeaderModalWrapper>
  );
};

const styles = StyleSheet.create({ body: { gap: 16, padding: 20 } });
