import { Image, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general';
import { Touchable } from '#/components/controls/touchable';
import { Text } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import { colors, getCDNFullWidthImage, metrics } from '#/config/theme';
import { Gradient } from '#/platform/gradient';
import { useScreenId } from '#/platform/navigation';
import type { PromotionCard } from '#/services/content/campaignPromotions';
import { contentPicture } from '#/services/content/pictureAddresses';
import type { AppDispatch } from '#/store/asyncActions';

import { openPersonalPromotion, openPersonalTerms } from './personalPromotions';
import { Slide, SlideTitle } from './Slide';
import { slideStyles } from './slideStyles';
import { step } from './slides';

const priceOf = ({ price, currency = '', textFrom = '' }: PromotionCard): string =>
  price
    ? `${textFrom} ${MessageFormat.getCurrencySymbol(currency || undefined)}${MessageFormat.formatNumber(Number(price))} ${currency}`.trim()
    : '';

interface TileProps {
  promotion: PromotionCard;
  onPress: () => void;
}

const Tile = ({ promotion, onPress }: TileProps) => (
  <Touchable onPress={onPress} style={styles.tile}>
    <Image
      accessible={false}
      source={contentPicture(getCDNFullWidthImage(promotion.Image.src ?? ''))}
      style={[StyleSheet.absoluteFill, styles.picture]}
    />
    <Text variant="strong" tone="light" numberOfLines={2}>
      {promotion.Title}
    </Text>
    <Text variant="caption" tone="light">
      {priceOf(promotion)}
    </Text>
  </Touchable>
);

/** These words reach up to the horizon, which fades behind them. */
const SHADE = ['rgba(8, 23, 48, 0)', 'rgba(8, 23, 48, 0.7)'] as const;

interface Props {
  promotions: readonly PromotionCard[];
  position: number;
  onPosition: (position: number) => void;
  firstName: string;
}

/** The promotions chosen for this person: one large, and its neighbours to go on to. */
export const PersonalSlide = (props: Props) => {
  const { promotions, position, onPosition, firstName } = props;
  const dispatch = useDispatch<AppDispatch>();
  const componentId = useScreenId();
  const promotion = promotions[position] ?? promotions[0]!;
  const neighbours = ([-1, 1] as const).map((by) => step(position, by, promotions.length));
  return (
    <Slide>
      <View style={styles.words}>
        <Gradient colors={SHADE} locations={[0, 0.15]} style={styles.shade} />
        {firstName !== '' && !metrics.isLow && <Text tone="light">{`${firstName},`}</Text>}
        <SlideTitle>{promotion.Title}</SlideTitle>
        <Text variant="heading" tone="light">
          {priceOf(promotion)}
        </Text>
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
          {neighbours.map((place, side) => (
            <Tile key={side} promotion={promotions[place]!} onPress={() => onPosition(place)} />
          ))}
        </View>
        {promotion.terms && (
          <Touchable
            disabled={!promotion.link}
            onPress={() => dispatch(openPersonalTerms(promotion, componentId))}
            style={slideStyles.legal}
          >
            <Text variant="caption" tone="light" numberOfLines={2} style={slideStyles.underlined}>
              {promotion.terms}
            </Text>
          </Touchable>
        )}
      </View>
    </Slide>
  );
};

const styles = StyleSheet.create({
  words: { gap: 4 },
  shade: { position: 'absolute', top: -64, right: -40, bottom: -64, left: -20 },
  tiles: { flexDirection: 'row', gap: 12, marginTop: 12 },
  tile: {
    flex: 1,
    justifyContent: 'flex-end',
    minHeight: 96,
    padding: 10,
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: 16,
    borderColor: colors.WHITE,
    backgroundColor: colors.QV_BRAND_BLUE,
  },
  // White words are to be read on pale towers, too.
  picture: { opacity: 0.4 },
});
