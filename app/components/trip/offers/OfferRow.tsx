import { useEffect, useEffectEvent } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';

import { Icon } from '#/components/controls/icon';
import { Touchable } from '#/components/controls/touchable';
import { Text } from '#/components/text';
import { colors } from '#/config/theme';

interface Props {
  title: string;
  body: string;
  /** What makes the offer good, or its price. */
  discount?: string;
  image: ImageSourcePropType;
  onPress: () => unknown;
  /** Called once, when the offer is first seen. */
  onShown?: () => void;
}

/** Something that may be of use for a leg, with a way to have it. */
export const OfferRow = ({ title, body, discount, image, onPress, onShown }: Props) => {
  const tellShown = useEffectEvent(() => onShown?.());
  useEffect(() => void tellShown(), []);
  return (
    <Touchable onPress={onPress} style={styles.row}>
      <Image accessible={false} source={image} style={styles.picture} />
      <View style={styles.words}>
        <Text variant="strong">{title}</Text>
        <Text variant="caption" tone="quiet">
          {body}
        </Text>
        {discount ? (
          <Text variant="caption" tone="link">
            {discount}
          </Text>
        ) : null}
      </View>
      <Icon name="CHEVRON_RIGHT" size={14} lineHeight={16} color="QV_LIGHT_BLUE" />
    </Touchable>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 72,
    padding: 12,
    paddingRight: 16,
    borderRadius: 16,
    backgroundColor: colors.GREY_BACKGROUND,
  },
  picture: {
    width: 48,
    height: 48,
    borderRadius: 12,
    backgroundColor: colors.QV_MEDIUM_BLUE,
  },
  words: { flex: 1, gap: 2 },
});
