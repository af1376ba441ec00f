import { type ReactNode, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';

import ButtonIcon from '#/components/controls/button-icon/ButtonIcon';
import Card from '#/components/layout/card/Card';
import { softShadow } from '#/components/layout/card/softShadow';
import { Text } from '#/components/text';
import { type ColorKey, colors } from '#/config/theme';
import { type ImageKey, images } from '#/config/theme/images';

interface Props {
  color: ColorKey;
  image: ImageKey;
  children: ReactNode;
  showCloseBtn?: boolean;
}

export const NotifiationCardTwo = ({ color, image, children, showCloseBtn = false }: Props) => {
  const [isVisible, setIsVisible] = useState(true);
  if (!isVisible) return null;
  return (
    <Card color={colors[color]} padding={12} style={[softShadow, styles.card]}>
      <Image accessible={false} source={images[image]} style={styles.image} />
      <View style={styles.text}>
        <Text variant="strong">{children}</Text>
      </View>
      {showCloseBtn && (
        <ButtonIcon
          icon="CROSS"
          color="BLACK"
          fontSize={12}
          lineHeight={17}
          onPress={() => setIsVisible(false)}
        />
      )}
    </Card>
  );
};

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  image: { width: 36, height: 36 },
  text: { flex: 1 },
});
