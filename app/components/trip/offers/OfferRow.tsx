import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';

import { ButtonIcon } from '#/components/controls/button-icon';
import { Icon } from '#/components/controls/icon';
import { Touchable } from '#/components/controls/touchable';
import { Text } from '#/components/text';
import { colors } from '#/config/theme';
import { useFirstSight } from '#/platform/navigation';

interface Props {
  title: string;
  body: string;
  /** What makes the offer good, or its price. */
  discount?: string;
  image: ImageSourcePropType;
  onPress: () => unknown;
  /** Called once, when the offer is first seen. */
  onShown?: () => void;
  /** Takes the offer away, where that can be done. */
  onClose?: () => void;
}

/** Something that may be of use for a leg, with a way to have it. */
export const OfferRow = ({ title, body, discount, image, ...props }: Props) => {
  const { onPress, onShown, onClose } = props;
  useFirstSight(() => onShown?.());
  return (
    <View style={styles.row}>
      <Touchable onPress={onPress} styleOverlay={styles.pressed} style={styles.offer}>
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
        {!onClose && <Icon name="CHEVRON_RIGHT" size={14} lineHeight={16} color="QV_LIGHT_BLUE" />}
      </Touchable>
      {onClose && (
        <ButtonIcon
          icon="CLOSE"
          color="GREY"
          fontSize={14}
          onPress={onClose}
          style={styles.close}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', borderRadius: 16, backgroundColor: colors.GREY_BACKGROUND },
  offer: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 72,
    padding: 12,
    paddingRight: 16,
  },
  pressed: { borderRadius: 16, backgroundColor: colors.QV_BRAND_BLUE },
  close: { marginRight: 16 },
  picture: {
    width: 48,
    height: 48,
    borderRadius: 12,
    backgroundColor: colors.QV_MEDIUM_BLUE,
  },
  words: { flex: 1, gap: 2 },
});
