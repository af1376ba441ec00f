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

/** Scrolls to the chosen bags: the last one comes second, so that those around it are in sight. */
const useScrollToSelectedBags = (bags: readonly Bag[]) => {
  const row = useRef<ScrollView>(null);
  const place = Math.max(bags.findLastIndex(({ isSelected }) => isSelected) - 1, 0);
  const reveal = useEffectEvent(() =>
    row.current?.scrollTo({ x: place * (CARD_WIDTH + GAP), animated: !isMotionReduced() }),
  );
  useEffect(() => {
    if (place > 0) void waitForPaint().then(() => reveal());
  }, [place]);
  return row;
};

/** The bags that a traveller has and can have, side by side. */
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
  const costOf = usePieceCostFormatter(legCode);
  const nameOf = useBagNameFormatter();
  const allowance = cart.getNumberFreeBagsAllowedForTripPerLegPerTraveler(travelerIndex, legCode);
  const lastChosen = bags.findLast(({ isSelected }) => isSelected)?.number ?? 0;
  const row = useScrollToSelectedBags(bags);

  const chooseUpTo = (upTo: number) =>
    onChange(selectBags(cart, bags, { travelerIndex, legCode, upTo }));
  const press = useStableCallback((number: number) => {
    // A press on the last one gives it back.
    const isReturned = number === lastChosen;
    const upTo = isReturned ? number - 1 : number;
    const choose = () => {
      chooseUpTo(upTo);
      if (!isReturned) void waitForPaint().then(() => trackBagSelection(dispatch, bags, upTo));
    };
    const bag = bags.find((each) => each.number === number);
    if (bag?.isSelected || bag?.isFree) choose();
    else offerFreeBagsFirst(travelerIndex, choose);
  });
  /** What is theirs stays. A press on it gives back all that they have chosen beside it. */
  const giveBack = useStableCallback(() => chooseUpTo(0));
  const ownPress = lastChosen > 0 ? giveBack : undefined;

  const describeCost = ({ status, isFree, paysWithPoints, offer: product }: Bag) => {
    if (status === 'included') return t('NATIVE_BAGGAGE_ALLOWANCE_INCLUDED_PAYMENT');
    if (isFree) return t('NATIVE_GENERIC_BAGGAGE_BENEFIT');
    return status === 'paid' ? t('NATIVE_BAGGAGE_ALLOWANCE_PAID') : costOf(product, paysWithPoints);
  };

  return (
    <View
      role="group"
      aria-label={t('NATIVE_PAGETITLE_MY_TRIPS_CHECK_IN_BAGGAGE_ALLOWANCE')}
      style={styles.edge}
    >
      <ScrollView
        ref={row}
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
              name={nameOf(bag, formatBagWeight(bag, { allowance, offer, storefront }))}
              cost={describeCost(bag)}
              currencyCode={hasPrice ? bag.offer?.currency.currencyCode : undefined}
              look={isOffered ? (isSelected ? 'chosen' : 'offered') : 'owned'}
              showsCheckmark={!isCorporate && (!isOffered || isSelected)}
              onPress={isOffered ? press : ownPress}
            />
          );
        })}
      </ScrollView>
    </View>
  );
};

const GAP = 8;

const styles = StyleSheet.create({
  // Over the margins of the traveller's card.
  edge: { marginHorizontal: -16 },
  cards: { gap: GAP, paddingHorizontal: 16 },
});
