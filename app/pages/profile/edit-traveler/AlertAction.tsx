import { StyleSheet, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { OverlayFrame } from '#/components/overlays/overlay/OverlayFrame';
import { Text } from '#/components/text';

interface Props {
  visible: boolean;
  message: string;
  textCancelButton: string;
  textActionButton: string;
  onPress: () => unknown;
  onPressCancel: () => void;
}

export const AlertAction = (props: Props) => (
  <OverlayFrame
    visible={props.visible}
    showClose={false}
    ignoresBackdropPress
    accessibilityLabel={props.message}
    closeButtonColor="QV_BRAND_BLUE"
    onBack={props.onPressCancel}
  >
    <View style={styles.content}>
      <Text variant="lead" center>
        {props.message}
      </Text>
      <View style={styles.buttons}>
        <ButtonGeneral
          type="outline"
          color="WHITE"
          borderColor="GREY_LIGHT"
          textColor="GREY"
          onPress={props.onPressCancel}
          style={styles.button}
        >
          {props.textCancelButton}
        </ButtonGeneral>
        <ButtonGeneral onPress={props.onPress} style={styles.button}>
          {props.textActionButton}
        </ButtonGeneral>
      </View>
    </View>
  </OverlayFrame>
);

const styles = StyleSheet.create({
  content: { gap: 24, padding: 20, paddingTop: 28 },
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
});
