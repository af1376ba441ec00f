import { Image, StyleSheet, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import Link from '#/components/controls/link/Link';
import OverlayModalWrapper from '#/components/overlays/overlay-modal-wrapper/OverlayModalWrapper';
import { Text, useTranslations } from '#/components/text';
import { images } from '#/config/theme/images';

interface Props {
  visible: boolean;
  onSelectSeat: () => void;
  onAutoAssign: () => unknown;
}

/** Reminds the user that the fare includes a seat, if they continue without selecting one. */
export const QvPlusNotice = ({ visible, onSelectSeat, onAutoAssign }: Props) => {
  const t = useTranslations();
  const title = t('NATIVE_APP_BKN_MODAL_SEL_SEAT_DAZAVI_DESCRIPTION');
  return (
    <OverlayModalWrapper visible={visible} showClose={false} accessibilityLabel={title} count={2}>
      <View style={styles.body}>
        <Image source={images.SEAT_QV_PLUS} style={styles.image} />
        <Text variant="heading" level={2} center>
          {title}
        </Text>
        <Text tone="secondary" center>
          {t('NATIVE_APP_BKN_MODAL_SEL_SEAT_DAZAVI_AUTOASIGNACION_MESSAGE')}
        </Text>
        <Link underline color="Link_Blue_A11y" containerStyles={styles.link} onPress={onAutoAssign}>
          {t('NATIVE_APP_BKN_MODAL_SEL_SEAT_DAZAVI_AUTOASIGNACION_LINK')}
        </Link>
        <ButtonGeneral size="big" onPress={onSelectSeat}>
          {t('NATIVE_APP_BKN_MODAL_SEL_SEAT_DAZAVI_CTA_SELECCIONAR_SEAT')}
        </ButtonGeneral>
      </View>
    </OverlayModalWrapper>
  );
};

const styles = StyleSheet.create({
  body: { gap: 16, padding: 20 },
  image: { alignSelf: 'center', width: 112, height: 112 },
  link: { alignSelf: 'center' },
});
