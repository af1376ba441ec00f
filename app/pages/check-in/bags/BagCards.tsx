import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { useStableCallback } from '#/components/page/useStableCallback';
import { useTexts } from '#/components/text';
import { whenDrawn } from '#/platform/idle';
import { isMotionReduced } from '#/platform/motion';
import { useEffectEvent } from '#/platform/useEffectEvent';
import type { AppDispatch } from '#/store/asyncActions';
import { getStorefront } from '#/store/sessionSelectors';

import { BagCard, CARD_WIDTH } from './BagCard';
import { type Bag, chooseBags } from './chosenBags';
import type { BagsProps } from './PieceProps';
import { reportBags } from './reports';
import { useBagName } from './useBagName';
import { usePieceCost } from './usePieceCost';
import { weighBag } from './weights';

/** Scrolls to the chosen bags: the last one comes second, so that those around it are in sight. */
const useReveal = (bags: readonly Bag[]) => {
  const row = useRef<ScrollView>(null);
  const place = Math.max(bags.findLastIndex(({ isChosen }) => isChosen) - 1, 0);
  const reveal = useEffectEvent(() =>
    row.current?.scrollTo({ x: place * (CARD_WIDTH + GAP), animated: !isMotionReduced() }),
  );
  useEffect(() => {
    if (place > 0) void whenDrawn().then(() => reveal());
  }, [place]);
  return row;
};

/** The bags that a traveller has and can have, side by side. */
export const BagCards = ({ bags, offer, askFirst, cart, who, legCode, onChange }: BagsProps) => {
  const t = useTexts();
  const dispatch = useDispatch<AppDispatch>();
  const storefront = useSelector(getStorefront);
  const costOf = usePieceCost(legCode);
  const nameOf = useBagName();
  const allowance = cart.getNumberFreeBagsAllowedForTripPerLegPerTraveler(who, legCode);
  const lastChosen = bags.findLast(({ isChosen }) => isChosen)?.number ?? 0;
  const row = useReveal(bags);

  const chooseUpTo = (upTo: number) => onChange(chooseBags(cart, bags, { who, legCode, upTo }));
  const press = useStableCallback((number: number) => {
    // A press on the last one gives it back.
    const isReturned = number === lastChosen;
    const upTo = isReturned ? number - 1 : number;
    const choose = () => {
      chooseUpTo(upTo);
      if (!isReturned) void whenDrawn().then(() => reportBags(dispatch, bags, upTo));
    };
    const bag = bags.find((each) => each.number === number);
    if (bag?.isChosen || bag?.isFree) choose();
    else askFirst(who, choose);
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
          const { number, status, isChosen, isFree, isOfCompany, paysWithPoints } = bag;
          const isOffered = status === 'offered';
          const hasPrice = isOffered && !isFree && !paysWithPoints;
          return (
            <BagCard
              key={`${number}${bag.type}`}
              number={number}
              name={nameOf(bag, weighBag(bag, { allowance, offer, storefront }))}
              cost={describeCost(bag)}
              currencyCode={hasPrice ? bag.offer?.currency.currencyCode : undefined}
              look={isOffered ? (isChosen ? 'chosen' : 'offered') : 'owned'}
              hasTick={!isOfCompany && (!isOffered || isChosen)}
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
