import { Image, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import Touchable from '#/components/controls/touchable/Touchable';
import AutoFitText from '#/components/layout/auto-fit-text/AutoFitText';
import type { SlideTextArea } from '#/components/layout/Backdrop';
import { Text } from '#/components/text';
import { colors, fonts, getCDNImageWithDimensions, metrics } from '#/config/theme';
import { Gradient } from '#/platform/gradient';
import { useScreenId } from '#/platform/navigation';
import type { PromotionCard } from '#/services/content/campaignPromotions';
import { toPrice } from '#/services/content/contentRecord';
import { getContentImageSource } from '#/services/content/imageUrls';
import type { AppDispatch } from '#/store/asyncActions';

import { openPersonalPromotion, openPersonalTerms } from './personalPromotions';
import { Slide, SlideTitle } from './Slide';
import { type PriceSize, SlidePrice } from '#/components/content/SlidePrice';
import { slideStyles } from './slideStyles';
import { getNeighborIndex } from './slides';

interface PriceProps {
  promotion: PromotionCard;
  size: PriceSize;
}

const Price = ({ promotion: { currency, textFrom, ...promotion }, size }: PriceProps) => {
  const price = toPrice(promotion.price);
  return price && <SlidePrice from={textFrom} {...{ price, currency, size }} />;
};

interface TileProps {
  promotion: PromotionCard;
  onPress: () => void;
}

const TILE_SIZE = {
  width: Math.round(metrics.width * 0.45),
  height: metrics.getScaledRoundedValue(metrics.isLow ? 80 : 120),
};

const SHADE_COLORS = ['rgba(8, 23, 48, 0.4)', 'rgba(8, 23, 48, 0.7)'] as const;

const Tile = ({ promotion, onPress }: TileProps) => (
  <Touchable onPress={onPress} style={styles.tile}>
    <Image
      accessible={false}
      source={getContentImageSource(
        getCDNImageWithDimensions(promotion.Image.src ?? '', TILE_SIZE),
      )}
      style={StyleSheet.absoluteFill}
    />
    <Gradient colors={SHADE_COLORS} locations={[0, 0.5]} style={StyleSheet.absoluteFill} />
    <AutoFitText
      defaultFontSize={metrics.fontSmall}
      numberOfLines={2}
      style={styles.name}
      width="100%"
    >
      {promotion.Title ?? ''}
    </AutoFitText>
    <Price promotion={promotion} size="tile" />
  </Touchable>
);

interface Props {
  promotions: readonly PromotionCard[];
  position: number;
  onPositionChange: (position: number) => void;
  firstName: string;
  onMeasure: (textArea: SlideTextArea) => void;
}

export const PersonalSlide = (props: Props) => {
  const { promotions, position, onPositionChange, firstName, onMeasure } = props;
  const dispatch = useDispatch<AppDispatch>();
  const componentId = useScreenId();
  const promotion = promotions[position] ?? promotions[0]!;
  const neighbors = ([-1, 1] as const).map((by) =>
    getNeighborIndex(position, by, promotions.length),
  );
  return (
    <Slide onMeasure={onMeasure}>
      <SlideTitle size={24}>{[firstName, promotion.Title].filter(Boolean).join(', ')}</SlideTitle>
      <Price promotion={promotion} size={metrics.isLow ? 'offer' : 'personal'} />
      <View style={slideStyles.actions}>
        <ButtonGeneral
          accessibilityLabel={`${promotion.CTA ?? ''}: ${promotion.Title}`}
          onPress={() => dispatch(openPersonalPromotion(promotion, componentId))}
          size="big"
          styleButton={slideStyles.button}
        >
          {promotion.CTA ?? ''}
        </ButtonGeneral>
      </View>
      <View style={styles.tiles}>
        {neighbors.map((index, side) => (
          <Tile key={side} promotion={promotions[index]!} onPress={() => onPositionChange(index)} />
        ))}
      </View>
      {promotion.terms && (
        <Touchable
          disabled={!promotion.link}
          onPress={() => dispatch(openPersonalTerms(promotion, componentId))}
          style={slideStyles.legal}
        >
          <Text variant="caption" tone="inverse" style={slideStyles.underlined}>
            {promotion.terms}
          </Text>
        </Touchable>
      )}
    </Slide>
  );
};

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', gap: 12, marginTop: 12, marginRight: -20 },
  tile: {
    flex: 1,
    justifyContent: 'flex-end',
    minHeight: TILE_SIZE.height,
    padding: 8,
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: 16,
    borderColor: colors.WHITE,
  },
  name: { color: colors.WHITE, fontFamily: fonts.NEUEHAASUNICAPRO_MEDIUM },
});
