import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import Touchable from '#/components/controls/touchable/Touchable';
import { Text } from '#/components/text';
import { type ColorKey, colors } from '#/config/theme';
import { useImpression } from '#/platform/navigation';

interface Props {
  title: string;
  body: string;
  discount?: string;
  image: ImageSourcePropType;
  color: ColorKey;
  onPress: () => unknown;
  onImpression?: () => void;
}

export const AncillaryBanner = ({ title, body, discount, image, color, ...props }: Props) => {
  const { onPress, onImpression } = props;
  useImpression(() => onImpression?.());
  return (
    <Touchable
      onPress={onPress}
      styleOverlay={styles.pressed}
      style={[styles.offer, { backgroundColor: colors[color] }]}
    >
      <Image accessible={false} source={image} style={styles.image} />
      <View style={styles.text}>
        <Text variant="strong" tone="inverse">
          {title}
        </Text>
        <Text variant="caption" tone="inverse">
          {body}
        </Text>
        {discount ? (
          <Text variant="strong" tone="inverse">
            {discount}
          </Text>
        ) : null}
      </View>
      <Icon name="PLUS" size={16} lineHeight={18} color="WHITE" />
    </Touchable>
  );
};

const styles = StyleSheet.create({
  offer: {
    borderRadius: 16,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    paddingRight: 16,
  },
  pressed: { borderRadius: 16, backgroundColor: colors.QV_BRAND_BLUE },
  image: {
    width: 70,
    height: 70,
    borderRadius: 35,
    backgroundColor: colors.WHITE_10_ALPHA,
  },
  text: { flex: 1, gap: 2 },
});
