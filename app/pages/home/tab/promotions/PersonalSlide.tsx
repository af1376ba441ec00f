import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general';
import { Touchable } from '#/components/controls/touchable';
import { roomForWords } from '#/components/layout/roomForWords';
import { Text } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import { colors, metrics } from '#/config/theme';
import { useScreenId } from '#/platform/navigation';
import type { PromotionCard } from '#/services/content/campaignPromotions';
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
    <Text variant="strong" tone="light">
      {promotion.Title}
    </Text>
    {!metrics.isLow && (
      <Text variant="caption" tone="light">
        {priceOf(promotion)}
      </Text>
    )}
  </Touchable>
);

interface Props {
  promotions: readonly PromotionCard[];
  position: number;
  onPosition: (position: number) => void;
  firstName: string;
  onHeight: (height: number) => void;
}

/** The promotions chosen for this person: one large, and its neighbours to go on to. */
export const PersonalSlide = (props: Props) => {
  const { promotions, position, onPosition, firstName, onHeight } = props;
  const dispatch = useDispatch<AppDispatch>();
  const componentId = useScreenId();
  const promotion = promotions[position] ?? promotions[0]!;
  const neighbours = ([-1, 1] as const).map((by) => step(position, by, promotions.length));
  return (
    <Slide onHeight={onHeight}>
      {firstName !== '' && !metrics.isLow && <Text tone="light">{`${firstName},`}</Text>}
      <SlideTitle isSmall>{promotion.Title}</SlideTitle>
      <Text variant="strong" tone="light">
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
          <Text variant="caption" tone="light" style={slideStyles.underlined}>
            {promotion.terms}
          </Text>
        </Touchable>
      )}
    </Slide>
  );
};

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, marginTop: 12 },
  tile: {
    ...roomForWords,
    minHeight: 44,
    padding: 10,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: colors.WHITE,
  },
});
