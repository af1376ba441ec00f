import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { useStableCallback } from '#/components/page/useStableCallback';
import { useTranslations } from '#/components/text';
import { waitForPaint } from '#/platform/idle';
import { isMotionReduced } from '#/platform/motion';
import { useEffectEvent } from '#/platform/useEffectEvent';
import type { AppDispatch } from '#/store/asyncActions';
import { getStorefront } from '#/store/sessionSelectors';

import { BagCard, CARD_WIDTH } from './BagCard';
import { type Bag, selectBags } from './bagSelection';
import type { BagsProps } from './PieceProps';
import { trackBagSelection } from './bagTracking';
import { useBagNameFormatter } from './useBagNameFormatter';
import { usePieceCostFormatter } from './usePieceCostFormatter';
import { formatBagWeight } from './formatBagWeight';

/**
 * Scrolls to the selected bags. The last of them comes second, so that its neighbors are visible.
 */
const useScrollToSelectedBags = (bags: readonly Bag[]) => {
  const rowRef = useRef<ScrollView>(null);
  const index = Math.max(bags.findLastIndex(({ isSelected }) => isSelected) - 1, 0);
  const scrollToBag = useEffectEvent(() =>
    rowRef.current?.scrollTo({ x: index * (CARD_WIDTH + GAP), animated: !isMotionReduced() }),
  );
  useEffect(() => {
    if (index > 0) void waitForPaint().then(() => scrollToBag());
  }, [index]);
  return rowRef;
};

export const BagCards = ({
  bags,
  offer,
  offerFreeBagsFirst,
  cart,
  travelerIndex,
  legCode,
  onChange,
}: BagsProps) => {
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const storefront = useSelector(getStorefront);
  const formatPieceCost = usePieceCostFormatter(legCode);
  const formatBagName = useBagNameFormatter();
  const allowance = cart.getNumberFreeBagsAllowedForTripPerLegPerTraveler(travelerIndex, legCode);
  const lastSelected = bags.findLast(({ isSelected }) => isSelected)?.number ?? 0;
  const rowRef = useScrollToSelectedBags(bags);

  const selectUpTo = (upTo: number) =>
    onChange(selectBags(cart, bags, { travelerIndex, legCode, upTo }));
  const removeSelected = useStableCallback(() => selectUpTo(0));
  const press = useStableCallback((number: number) => {
    if (number === lastSelected) return removeSelected();
    const select = () => {
      selectUpTo(number);
      void waitForPaint().then(() => trackBagSelection(dispatch, bags, number));
    };
    const bag = bags.find((each) => each.number === number);
    return bag?.isSelected || bag?.isFree ? select() : offerFreeBagsFirst(travelerIndex, select);
  });
  const onOwnedPress = lastSelected > 0 ? removeSelected : undefined;

  const describeCost = ({ status, isFree, paysWithPoints, offer: product }: Bag) => {
    if (status === 'included') return t('NATIVE_BAGGAGE_ALLOWANCE_INCLUDED_PAYMENT');
    if (isFree) return t('NATIVE_GENERIC_BAGGAGE_BENEFIT');
    return status === 'paid'
      ? t('NATIVE_BAGGAGE_ALLOWANCE_PAID')
      : formatPieceCost(product, paysWithPoints);
  };

  return (
    <View
      role="group"
      aria-label={t('NATIVE_PAGETITLE_MY_TRIPS_CHECK_IN_BAGGAGE_ALLOWANCE')}
      style={styles.edge}
    >
      <ScrollView
        ref={rowRef}
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.cards}
      >
        {bags.map((bag) => {
          const { number, status, isSelected, isFree, isCorporate, paysWithPoints } = bag;
          const isOffered = status === 'offered';
          const hasPrice = isOffered && !isFree && !paysWithPoints;
          return (
            <BagCard
              key={`${number}${bag.type}`}
              number={number}
              name={formatBagName(bag, formatBagWeight(bag, { allowance, offer, storefront }))}
              cost={describeCost(bag)}
              currencyCode={hasPrice ? bag.offer?.currency.currencyCode : undefined}
              look={isOffered ? (isSelected ? 'selected' : 'offered') : 'owned'}
              showsCheckmark={!isCorporate && (!isOffered || isSelected)}
              onPress={isOffered ? press : onOwnedPress}
            />
          );
        })}
      </ScrollView>
    </View>
  );
};

const GAP = 8;

const styles = StyleSheet.create({
  edge: { marginHorizontal: -16 },
  cards: { gap: GAP, paddingHorizontal: 16 },
});
