import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';

import { ButtonIcon } from '#/components/controls/button-icon';
import { Icon } from '#/components/controls/icon';
import { Touchable } from '#/components/controls/touchable';
import { Text, useTexts } from '#/components/text';
import { type ColorKey, colors } from '#/config/theme';
import { useFirstSight } from '#/platform/navigation';

interface Props {
  title: string;
  body: string;
  /** What makes the offer good, or its price. */
  discount?: string;
  image: ImageSourcePropType;
  color: ColorKey;
  onPress: () => unknown;
  /** Called once, when the offer is first seen. */
  onShown?: () => void;
  /** Takes the offer away, where that can be done. */
  onClose?: () => void;
}

/** Something that may be of use for a leg, with a way to have it. */
export const OfferRow = ({ title, body, discount, image, color, ...props }: Props) => {
  const { onPress, onShown, onClose } = props;
  const t = useTexts();
  useFirstSight(() => onShown?.());
  return (
    <View style={[styles.row, { backgroundColor: colors[color] }]}>
      <Touchable onPress={onPress} styleOverlay={styles.pressed} style={styles.offer}>
        <Image accessible={false} source={image} style={styles.picture} />
        <View style={styles.words}>
          <Text variant="strong" tone="light">
            {title}
          </Text>
          <Text variant="caption" tone="light">
            {body}
          </Text>
          {discount ? (
            <Text variant="strong" tone="light">
              {discount}
            </Text>
          ) : null}
        </View>
        {!onClose && <Icon name="PLUS" size={16} lineHeight={18} color="WHITE" />}
      </Touchable>
      {onClose && (
        <ButtonIcon
          icon="CLOSE"
          color="WHITE"
          fontSize={14}
          accessibilityLabel={`${t('NATIVE_BUTTON_CLOSE')}: ${title}`}
          onPress={onClose}
          style={styles.close}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', borderRadius: 16 },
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
    borderRadius: 24,
    backgroundColor: colors.WHITE_10_ALPHA,
  },
  words: { flex: 1, gap: 2 },
});
