import { StyleSheet, View } from 'react-native';

import { flexWithMinTextWidth } from '#/components/layout/flexWithMinTextWidth';

import { ButtonGeneral } from './button-general/ButtonGeneral';

interface ButtonConfig {
  text: string;
  onPress: () => unknown;
}

interface Props {
  yes: ButtonConfig;
  no: ButtonConfig;
}

export const YesNoButtons = ({ yes, no }: Props) => (
  <View style={styles.buttons}>
    <ButtonGeneral
      size="big"
      type="outline"
      color="QV_LIGHT_BLUE_ALT"
      borderColor="GREY_LIGHT_EXTRA"
      style={flexWithMinTextWidth}
      onPress={no.onPress}
    >
      {no.text}
    </ButtonGeneral>
    <ButtonGeneral size="big" style={flexWithMinTextWidth} onPress={yes.onPress}>
      {yes.text}
    </ButtonGeneral>
  </View>
);

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
});
