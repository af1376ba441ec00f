import { Image, StyleSheet, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { Text } from '#/components/text';
import { images } from '#/config/theme/images';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    CARD_IO: NoProps;
  }
}

const noop = () => undefined;

const CardIo = () => (
  <View style={styles.page}>
    <Text>CardIo</Text>
    <Text>Add a Card</Text>
    <ButtonGeneral onPress={noop}>Close</ButtonGeneral>
    <Image source={images.NO_IMAGE} resizeMode="contain" style={styles.image} />
  </View>
);

CardIo.navigatorOptions = { title: 'CardIo' };

export default CardIo;

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'space-between' },
  image: { width: 400, maxWidth: '100%', height: 400, flexShrink: 1 },
});
