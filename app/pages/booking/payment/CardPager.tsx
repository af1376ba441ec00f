import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import Link from '#/components/controls/link/Link';
import Pager, { PageDots, type PagerHandle } from '#/components/layout/pager';
import { getUnmaskedCard } from '#/store/payment/unmaskedCards';
import type { GetFavoriteButtonProps } from '#/components/payment/useFavoriteCard';
import { ScreenReaderAnnouncement, useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { SavedCard } from '#/models/profile/savedCards';
import { useEffectEvent } from '#/platform/useEffectEvent';

import { EmptyCard } from './EmptyCard';
import { PaymentCard, useCardName } from './PaymentCard';
import type { EnteredCard } from './useCards';
import type { PaymentSelection } from './usePaymentSelection';

interface Props {
  choice: PaymentSelection;
  failureCount: number;
  getFavoriteButtonProps: GetFavoriteButtonProps;
}

/**
 * The cards side by side, the one in view pays; after them stands the way to a new one. The keyboard passes by those
 * beside it: it would bring them into view.
 */
export const CardPager = ({ choice, failureCount, getFavoriteButtonProps }: Props) => {
  const t = useTranslations();
  const { cards, cardIndex, getSecurityCode, setCode, setCardIndex, enter } = choice;
  const pager = useRef<PagerHandle>(null);
  const begin = useEffectEvent(() => cardIndex > 0 && pager.current?.goTo(cardIndex, true));
  useLayoutEffect(() => void begin(), []);
  const nameCard = useCardName();
  const [turnedTo, setTurnedTo] = useState('');
  const turnOn = () => {
    const next = (cardIndex + 1) % (cards.length + 1);
    const card = cards[next];
    setTurnedTo(card ? nameCard(card) : t('NATIVE_BOOKING_PAYMENT_ADD_CARD_TITLE'));
    pager.current?.goTo(next);
  };

  const open = (card?: SavedCard) =>
    NavigationService.showModal({
      screen: ScreenNames.BOOKING_PAYMENT_CARD,
      title: card && t('NATIVE_ADD_CARD_EDIT_CARD'),
      passProps: {
        card,
        cardFormCallback: (entered: EnteredCard) => enter(entered, card),
      },
    });

  // A card that was typed comes last, and into view. Whoever signs in begins with their first one.
  const count = useRef(cards.length);
  const [newPlace, setNewPlace] = useState(-1);
  const isLastTyped = getUnmaskedCard(cards.at(-1)) !== undefined;
  useEffect(() => {
    if (cards.length === count.current) return;
    const isTyped = cards.length > count.current && isLastTyped;
    const next = isTyped ? cards.length - 1 : 0;
    count.current = cards.length;
    setCardIndex(next);
    if (isTyped) setNewPlace(next);
    pager.current?.goTo(next);
  }, [cards.length, isLastTyped, setCardIndex]);

  if (cards.length === 0) return <EmptyCard onPress={() => void open()} />;
  return (
    <View style={styles.row}>
      <Pager
        ref={pager}
        index={cardIndex}
        name={t('NATIVE_BOOKING_PAYMENT_CARD')}
        onPageChange={setCardIndex}
        hasCards
      >
        {[
          ...cards.map((card, index) => (
            <PaymentCard
              key={index}
              card={card}
              code={getSecurityCode(card)}
              failureCount={failureCount}
              isPaying={index === cardIndex}
              isNew={index === newPlace}
              favorite={getFavoriteButtonProps(card)}
              onCodeChange={(code) => setCode(card, code)}
              onEdit={() => void open(card)}
            />
          )),
          <EmptyCard key="new" onPress={() => void open()} />,
        ]}
      </Pager>
      <View style={styles.ways}>
        <PageDots
          name={t('NATIVE_BOOKING_PAYMENT_CARD')}
          count={cards.length + 1}
          index={cardIndex}
          onPageChange={(next) => pager.current?.goTo(next)}
        />
        <Link underline onPress={turnOn}>
          {t('NATIVE_BOOKING_PAYMENT_OTHER_CARD')}
        </Link>
        <ScreenReaderAnnouncement message={turnedTo} />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  // From edge to edge of the page.
  row: { gap: 12, marginHorizontal: -16 },
  ways: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingHorizontal: 16,
  },
});
