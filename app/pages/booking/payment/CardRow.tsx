import { useEffect, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import Pager, { type PagerHandle } from '#/components/layout/pager';
import { AlertNotification } from '#/components/overlays/alert-notification';
import { useTexts } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { getCardMask, isCreditCard } from '#/models/profile/cardHelpers';
import type { SavedCard } from '#/models/profile/savedCards';
import { setFavoriteCreditCardID } from '#/store/api/profileActions';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { checkIsSignedIn } from '#/store/sessionSelectors';

import { EmptyCard } from './EmptyCard';
import { PaymentCard } from './PaymentCard';
import type { EnteredCard } from './useCards';
import type { Choice } from './useChoice';

/** The star of the member's cards, and what is told when it has moved. */
const useFavorite = () => {
  const t = useTexts();
  const dispatch = useDispatch<AppDispatch>();
  const isMember = useSelector(checkIsSignedIn);
  const favorite = useSelector(({ profile }: RootState) => profile.favoriteCreditCardID);
  const [told, setTold] = useState<{ key: number; text: string }>();

  const favoriteOf = (card: SavedCard) => {
    // Cards that were typed for the booking are in no wallet.
    if (!isMember || !isCreditCard(card) || card.id === 0) return undefined;
    const isChosen = String(card.id) === String(favorite);
    const onPress = () => {
      dispatch(setFavoriteCreditCardID(isChosen ? null : card.id));
      const names = { cardType: card.cardType, cardEndingNumber: getCardMask(card) };
      setTold(({ key } = { key: 0, text: '' }) => ({
        key: key + 1,
        text: t(
          isChosen
            ? 'NATIVE_MY_PAYMENT_METHODS_FAVORITE_UNSELECTED_NOTIFICATION'
            : 'NATIVE_MY_PAYMENT_METHODS_FAVORITE_SELECTED_NOTIFICATION',
          names,
        ),
      }));
    };
    return { isChosen, onPress };
  };
  const notice = told && (
    <AlertNotification
      key={told.key}
      removeAfter
      title={told.text}
      onPress={() => setTold(undefined)}
    />
  );
  return { favoriteOf, notice };
};

/** The cards side by side, the one in view pays; after them stands the way to a new one. */
export const CardRow = ({ choice, failures }: { choice: Choice; failures: number }) => {
  const { width } = useWindowDimensions();
  const { cards, place, codeOf, setCode, setPlace, enter } = choice;
  const pager = useRef<PagerHandle>(null);
  const { favoriteOf, notice } = useFavorite();

  const open = (card?: SavedCard) =>
    NavigationService.showModal({
      screen: ScreenNames.BOOKING_PAYMENT_CARD,
      passProps: {
        card,
        cardFormCallback: (entered: EnteredCard) => enter(entered, card),
      },
    });

  // A new card comes last, and into view.
  const count = useRef(cards.length);
  useEffect(() => {
    if (cards.length === count.current) return;
    const next = cards.length > count.current ? cards.length - 1 : 0;
    count.current = cards.length;
    setPlace(next);
    pager.current?.goTo(next);
  }, [cards.length, setPlace]);

  if (cards.length === 0) return <EmptyCard onPress={() => void open()} />;
  return (
    <View>
      {notice}
      <View style={styles.row}>
        <Pager ref={pager} onPage={setPlace} itemWidth={width - BESIDE}>
          {[
            ...cards.map((card, index) => (
              <View key={index} style={styles.item}>
                <PaymentCard
                  card={card}
                  code={codeOf(card)}
                  failures={failures}
                  isPaying={index === place}
                  favorite={favoriteOf(card)}
                  onCode={(code) => setCode(card, code)}
                  onEdit={() => void open(card)}
                />
              </View>
            )),
            <View key="new" style={styles.item}>
              <EmptyCard onPress={() => void open()} />
            </View>,
          ]}
        </Pager>
      </View>
    </View>
  );
};

/** So much of the window is left to the neighbours of a card. */
const BESIDE = 56;

const styles = StyleSheet.create({
  row: { marginHorizontal: -16 },
  item: { flexGrow: 1, paddingHorizontal: 6, paddingVertical: 8 },
});
