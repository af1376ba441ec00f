import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general';
import { OverlayFrame } from '#/components/overlays/overlay/OverlayFrame';
import { Text, useTexts } from '#/components/text';
import { getServicePage, type RestrictedService } from '#/models/trips/restrictedServices';
import { openAddress } from '#/platform/open-address';
import { getLanguage } from '#/store/sessionSelectors';

import { RestrictedServiceIcon } from './RestrictedServiceIcon';

interface Props {
  isVisible: boolean;
  data?: RestrictedService;
  onRequestClose: () => void;
}

/** Tells why somebody has to check in at the counter. */
export const RestrictedSSRModal = ({ isVisible, data, onRequestClose }: Props) => {
  const t = useTexts();
  const language = useSelector(getLanguage);
  if (!data) return null;
  const page = getServicePage(data, language);
  return (
    <OverlayFrame
      accessibilityLabel={t(data.title)}
      band={t('NATIVE_PAGETITLE_MY_TRIPS')}
      crossColor="QV_BRAND_BLUE"
      isAtBottom
      onBack={onRequestClose}
      onPress={onRequestClose}
      visible={isVisible}
    >
      <View style={styles.card}>
        <RestrictedServiceIcon ssrCode={data.ssrCode} />
        <View style={styles.words}>
          <Text variant="strong" tone="link" center>
            {t('NATIVE_CKI_APP_MSG_PRETITLE_NO_CKI')}
          </Text>
          <Text variant="heading" center level={2}>
            {t(data.title)}
          </Text>
          <Text center>{t(data.description)}</Text>
        </View>
        <ButtonGeneral
          onPress={() => (page ? openAddress(page) : onRequestClose())}
          size="big"
          style={styles.button}
        >
          {t(page ? 'NATIVE_CKI_APP_MSG_MORE_INFO_BTN' : 'NATIVE_CKI_APP_MSG_EXIT_BTN')}
        </ButtonGeneral>
      </View>
    </OverlayFrame>
  );
};

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: 20, padding: 24, paddingTop: 40 },
  words: { gap: 8 },
  button: { alignSelf: 'stretch' },
});
