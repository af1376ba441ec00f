import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { Icon } from '#/components/controls/icon';
import { Touchable } from '#/components/controls/touchable';
import { useStableCallback } from '#/components/page/useStableCallback';
import { Text, type TextTone, useTexts } from '#/components/text';
import { colors } from '#/config/theme';
import { whenDrawn } from '#/platform/idle';
import type { AppDispatch } from '#/store/asyncActions';
import { getStorefront } from '#/store/sessionSelectors';

import { type Bag, chooseBags } from './chosenBags';
import type { BagsProps } from './PieceProps';
import { reportBags } from './reports';
import { useBagName } from './useBagName';
import { usePieceCost } from './usePieceCost';
import { weighBag } from './weights';

interface FaceProps {
  name: string;
  /** What it costs, or why it costs nothing. */
  cost: string;
  currencyCode?: string;
  look: 'owned' | 'chosen' | 'offered';
  hasTick: boolean;
  /** Left out where a press changes nothing. */
  onPress?: () => void;
}

const TONES: Record<FaceProps['look'], TextTone> = {
  owned: 'good',
  chosen: 'light',
  offered: 'ink',
};

/** Most stay as they are while another is chosen. */
const Face = memo(({ name, cost, currencyCode, look, hasTick, onPress }: FaceProps) => {
  const tone = TONES[look];
  const content = (
    <>
      <Text variant="caption" tone={look === 'owned' ? 'ink' : tone}>
        {name}
      </Text>
      <View style={styles.cost}>
        <Text variant={look === 'owned' ? 'strong' : 'figure'} tone={tone} style={styles.words}>
          {cost}
          {currencyCode && <Text variant="caption" tone={tone}>{` ${currencyCode}`}</Text>}
        </Text>
        {hasTick && (
          <Icon
            name="CHECK"
            size={14}
            lineHeight={20}
            color={look === 'owned' ? 'QV_GREEN' : 'WHITE'}
          />
        )}
      </View>
    </>
  );
  if (!onPress) return <View style={[styles.card, styles[look]]}>{content}</View>;
  return (
    <Touchable
      role={look === 'owned' ? 'button' : 'checkbox'}
      aria-checked={look === 'owned' ? undefined : look === 'chosen'}
      onPress={onPress}
      style={[styles.card, styles[look]]}
    >
      {content}
    </Touchable>
  );
});

/** A checked bag: included, bought or on offer, and how heavy it may be. */
export const BagCard = ({ bag, bags, offer, askFirst, ...piece }: BagsProps & { bag: Bag }) => {
  const { cart, who, legCode, onChange } = piece;
  const { number, status, isChosen, isFree, isOfCompany, paysWithPoints, offer: product } = bag;
  const t = useTexts();
  const dispatch = useDispatch<AppDispatch>();
  const storefront = useSelector(getStorefront);
  const costOf = usePieceCost(legCode);
  const nameOf = useBagName();
  const allowance = cart.getNumberFreeBagsAllowedForTripPerLegPerTraveler(who, legCode);
  const hasPrice = status === 'offered' && !isFree;

  const describeCost = () => {
    if (status === 'included') return t('NATIVE_BAGGAGE_ALLOWANCE_INCLUDED_PAYMENT');
    if (isFree) return t('NATIVE_GENERIC_BAGGAGE_BENEFIT');
    return status === 'paid' ? t('NATIVE_BAGGAGE_ALLOWANCE_PAID') : costOf(product, paysWithPoints);
  };
  const press = useStableCallback(() => {
    // A press on the last one gives it back.
    const isReturned = number === bags.findLast((each) => each.isChosen)?.number;
    const upTo = isReturned ? number - 1 : number;
    const choose = () => {
      onChange(chooseBags(cart, bags, { who, legCode, upTo }));
      if (!isReturned) void whenDrawn().then(() => reportBags(dispatch, bags, upTo));
    };
    if (isChosen || isFree) choose();
    else askFirst(who, choose);
  });

  /** What is theirs stays. A press on it gives back all that they have chosen beside it. */
  const giveBack = useStableCallback(() =>
    onChange(chooseBags(cart, bags, { who, legCode, upTo: 0 })),
  );
  const canGiveBack = bags.some((each) => each.isChosen);
  const ownPress = canGiveBack ? giveBack : undefined;

  return (
    <Face
      name={nameOf(bag, weighBag(bag, { allowance, offer, storefront }))}
      cost={describeCost()}
      currencyCode={hasPrice && !paysWithPoints ? product?.currency.currencyCode : undefined}
      look={status === 'offered' ? (isChosen ? 'chosen' : 'offered') : 'owned'}
      hasTick={!isOfCompany && (status !== 'offered' || isChosen)}
      onPress={status === 'offered' ? press : ownPress}
    />
  );
};

export const CARD_WIDTH = 148;

const styles = StyleSheet.create({
  card: {
    justifyContent: 'space-between',
    gap: 8,
    width: CARD_WIDTH,
    minHeight: 76,
    padding: 12,
    borderWidth: 1,
    borderRadius: 12,
  },
  owned: { borderColor: colors.QV_LIGHT_GREEN, backgroundColor: colors.QV_LIGHT_GREEN },
  offered: { borderColor: colors.GREY_LIGHT, backgroundColor: colors.WHITE },
  chosen: { borderColor: colors.QV_LIGHT_BLUE, backgroundColor: colors.QV_LIGHT_BLUE },
  cost: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  words: { flex: 1 },
});
