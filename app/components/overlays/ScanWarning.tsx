import { Image, StyleSheet, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import Icon from '#/components/controls/icon/Icon';
import Touchable from '#/components/controls/touchable/Touchable';
import { getHitSlop } from '#/components/controls/touchable/getHitSlop';
import { Text, useTranslations } from '#/components/text';
import { colors } from '#/config/theme';
import { images } from '#/config/theme/images';

import { OverlayFrame } from './overlay/OverlayFrame';

interface Props {
  isVisible: boolean;
  title: string;
  subtitle: string;
  cancelMessage: string;
  okMessage: string;
  handleCancel: () => void;
  handleAccepted: () => void;
}

export const ScanWarning = (props: Props) => {
  const t = useTranslations();
  const { isVisible, title, subtitle, cancelMessage, okMessage } = props;
  const { handleCancel, handleAccepted } = props;
  return (
    <OverlayFrame
      visible={isVisible}
      isAtBottom
      ignoresBackdropPress
      showClose={false}
      accessibilityLabel={title}
      closeButtonColor="QV_BRAND_BLUE"
      onBack={handleCancel}
    >
      <View style={styles.content}>
        <View style={styles.header}>
          <Image
            accessible={false}
            source={images.ERROR_PASSPORT_NOTIFICATION}
            style={styles.image}
          />
          <Text variant="title" level={2} style={styles.title}>
            {title}
          </Text>
          <Touchable
            accessibilityLabel={t('NATIVE_BUTTON_CLOSE')}
            hitSlop={getHitSlop(CLOSE_BUTTON_SIZE, CLOSE_BUTTON_SIZE)}
            onPress={handleCancel}
            style={styles.close}
          >
            <Icon name="CROSS" color="QV_BRAND_BLUE" size={12} lineHeight={12} />
          </Touchable>
        </View>
        <Text tone="secondary">{subtitle}</Text>
        <View style={styles.buttons}>
          <ButtonGeneral
            type="outline"
            color="QV_LIGHT_BLUE"
            wrapText
            onPress={handleCancel}
            style={styles.button}
          >
            {cancelMessage}
          </ButtonGeneral>
          <ButtonGeneral
            color="QV_LIGHT_BLUE"
            wrapText
            onPress={handleAccepted}
            style={styles.button}
          >
            {okMessage}
          </ButtonGeneral>
        </View>
      </View>
    </OverlayFrame>
  );
};

const CLOSE_BUTTON_SIZE = 32;

const styles = StyleSheet.create({
  content: { gap: 16, padding: 20 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  image: { width: 40, height: 40 },
  title: { flex: 1 },
  close: {
    alignItems: 'center',
    alignSelf: 'flex-start',
    justifyContent: 'center',
    width: CLOSE_BUTTON_SIZE,
    height: CLOSE_BUTTON_SIZE,
    borderRadius: CLOSE_BUTTON_SIZE / 2,
    backgroundColor: colors.GREY_LIGHT_EXTRA,
  },
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
});
