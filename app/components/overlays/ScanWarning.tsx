import { Image, StyleSheet, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general';
import { Text } from '#/components/text';
import { images } from '#/config/theme/images';

import { OverlayFrame } from './overlay/OverlayFrame';

interface Props {
  isVisible: boolean;
  title: string;
  subtitle: string;
  cancelMessage: string;
  okMessage: string;
  /** Also what the cross and Back do. */
  handleCancel: () => void;
  handleAccepted: () => void;
}

/** Tells at the screen's lower edge that the camera has not read all of a paper: go on by hand, or try again. */
export const ScanWarning = (props: Props) => {
  const { isVisible, title, subtitle, cancelMessage, okMessage } = props;
  const { handleCancel, handleAccepted } = props;
  return (
    <OverlayFrame
      visible={isVisible}
      isAtBottom
      staysOpen
      accessibilityLabel={title}
      crossColor="QV_BRAND_BLUE"
      onPress={handleCancel}
      onBack={handleCancel}
    >
      <View style={styles.content}>
        <View style={styles.head}>
          <Image
            accessible={false}
            source={images.ERROR_PASSPORT_NOTIFICATION}
            style={styles.picture}
          />
          <Text variant="title" level={2} style={styles.title}>
            {title}
          </Text>
        </View>
        <Text tone="quiet">{subtitle}</Text>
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

const styles = StyleSheet.create({
  content: { gap: 16, padding: 20 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingRight: 40 },
  picture: { width: 40, height: 40 },
  title: { flex: 1 },
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
});
