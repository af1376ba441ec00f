import { Image, StyleSheet, View } from 'react-native';

import { ImageRound } from '#/components/form/ImageRound';
import Icon from '#/components/controls/icon/Icon';
import Touchable from '#/components/controls/touchable/Touchable';
import { Text } from '#/components/text';
import { colors, metrics } from '#/config/theme';

import type { ListPromotion } from '#/components/content/formatPromotions';
import { getContentImageSource } from '#/services/content/imageUrls';

interface Props {
  promotion: ListPromotion;
  onPress: () => unknown;
}

export const PromotionListItem = ({ promotion, onPress }: Props) => {
  const { title, subtitle, avatarImage, secondaryImage } = promotion;
  return (
    <Touchable onPress={onPress} style={styles.row}>
      <View>
        <ImageRound
          image={avatarImage ?? 'NO_IMAGE'}
          width={SIZE}
          height={SIZE}
          backgroundColor="GREY_LIGHT_EXTRA"
        />
        {secondaryImage && (
          <Image
            accessible={false}
            source={getContentImageSource(secondaryImage)}
            style={styles.mark}
          />
        )}
      </View>
      <View style={styles.texts}>
        <Text variant="title">{title}</Text>
        <Text tone="secondary">{subtitle}</Text>
      </View>
      <Icon name="PLUS" color="QV_LIGHT_BLUE" size={18} lineHeight={20} />
    </Touchable>
  );
};

const SIZE = metrics.scale(80);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: 16,
    paddingVertical: 12,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.GREY_LIGHT,
  },
  mark: { position: 'absolute', top: 0, right: 0, width: 20, height: 20, borderRadius: 10 },
  texts: { flex: 1, gap: 4 },
});
