import { useEffect, useEffectEvent, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useTexts } from '#/components/text';
import { whenDrawn } from '#/platform/idle';
import { isMotionReduced } from '#/platform/motion';

import { BagCard, CARD_WIDTH } from './BagCard';
import type { BagsProps } from './PieceProps';

/** The bags that a traveller has and can have, side by side. */
export const BagCards = (props: BagsProps) => {
  const { bags, cart, who } = props;
  const t = useTexts();
  const row = useRef<ScrollView>(null);
  const lastChosen = bags.findLast(({ isChosen }) => isChosen)?.number ?? 0;
  // The chosen one comes second, so that those around it are in sight.
  const place = Math.max(lastChosen - 2, 0);
  const reveal = useEffectEvent(() =>
    row.current?.scrollTo({ x: place * (CARD_WIDTH + GAP), animated: !isMotionReduced() }),
  );
  useEffect(() => {
    if (place > 0) void whenDrawn().then(() => reveal());
  }, [place]);

  return (
    <View
      role="group"
      aria-label={`${t('NATIVE_PAGETITLE_MY_TRIPS_CHECK_IN_BAGGAGE_ALLOWANCE')}: ${cart.travelerInfo.get(who)?.getTravelerName()}`}
      style={styles.edge}
    >
      <ScrollView
        ref={row}
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.cards}
      >
        {bags.map((bag) => (
          <BagCard key={bag.number} {...props} bag={bag} />
        ))}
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
