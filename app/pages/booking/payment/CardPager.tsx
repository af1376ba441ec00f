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
 * Shows the cards side by side. The visible one pays, and the last page adds a new one. The
 * keyboard skips the hidden cards, as focusing one would scroll to it.
 */
export const CardPager = ({ choice, failureCount, getFavoriteButtonProps }: Props) => {
  const t = useTranslations();
  const { cards, cardIndex, getSecurityCode, setCode, selectCard, saveEnteredCard } = choice;
  const pager = useRef<PagerHandle>(null);
  const scrollToInitialCard = useEffectEvent(
    () => cardIndex > 0 && pager.current?.goTo(cardIndex, { animated: false }),
  );
  useLayoutEffect(() => void scrollToInitialCard(), []);
  const getCardName = useCardName();
  const [announcedCard, setAnnouncedCard] = useState('');
  const showNextCard = () => {
    const next = (cardIndex + 1) % (cards.length + 1);
    const card = cards[next];
    setAnnouncedCard(card ? getCardName(card) : t('NATIVE_BOOKING_PAYMENT_ADD_CARD_TITLE'));
    pager.current?.goTo(next);
  };

  const open = (card?: SavedCard) =>
    NavigationService.showModal({
      screen: ScreenNames.BOOKING_PAYMENT_CARD,
      title: card && t('NATIVE_ADD_CARD_EDIT_CARD'),
      passProps: {
        card,
        cardFormCallback: (entered: EnteredCard) => saveEnteredCard(entered, card),
      },
    });

  // A newly entered card is the last one, and becomes visible. After a sign-in, the member's first
  // card is shown.
  const previousCount = useRef(cards.length);
  const [newCardIndex, setNewCardIndex] = useState(-1);
  const isLastEntered = getUnmaskedCard(cards.at(-1)) !== undefined;
  useEffect(() => {
    if (cards.length === previousCount.current) return;
    const isNewCard = cards.length > previousCount.current && isLastEntered;
    const next = isNewCard ? cards.length - 1 : 0;
    previousCount.current = cards.length;
    selectCard(next);
    if (isNewCard) setNewCardIndex(next);
    pager.current?.goTo(next);
  }, [cards.length, isLastEntered, selectCard]);

  if (cards.length === 0) return <EmptyCard onPress={() => void open()} />;
  return (
    <View style={styles.container}>
      <Pager
        ref={pager}
        index={cardIndex}
        name={t('NATIVE_BOOKING_PAYMENT_CARD')}
        onPageChange={selectCard}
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
              isNew={index === newCardIndex}
              favorite={getFavoriteButtonProps(card)}
              onCodeChange={(code) => setCode(card, code)}
              onEdit={() => void open(card)}
            />
          )),
          <EmptyCard key="new" onPress={() => void open()} />,
        ]}
      </Pager>
      <View style={styles.navigation}>
        <PageDots
          name={t('NATIVE_BOOKING_PAYMENT_CARD')}
          count={cards.length + 1}
          index={cardIndex}
          onPageChange={(next) => pager.current?.goTo(next)}
        />
        <Link underline onPress={showNextCard}>
          {t('NATIVE_BOOKING_PAYMENT_OTHER_CARD')}
        </Link>
        <ScreenReaderAnnouncement message={announcedCard} />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  container: { gap: 12, marginHorizontal: -16 },
  navigation: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingHorizontal: 16,
  },
});
