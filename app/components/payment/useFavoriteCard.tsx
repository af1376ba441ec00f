import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { AlertNotification } from '#/components/overlays/AlertNotification';
import { useTranslations } from '#/components/text';
import type { GlyphName } from '#/config/theme';
import { getCardMask, isCreditCard } from '#/models/profile/cardHelpers';
import type { SavedCard } from '#/models/profile/savedCards';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { setFavoriteCreditCardID } from '#/store/profile/profileActions';
import { checkIsSignedIn } from '#/store/sessionSelectors';

export const useFavoriteCard = () => {
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const isMember = useSelector(checkIsSignedIn);
  const favorite = useSelector(({ profile }: RootState) => profile.favoriteCreditCardID);
  const [message, setMessage] = useState<{ key: number; text: string; icon: GlyphName }>();

  const getFavoriteButtonProps = (card: SavedCard) => {
    // Cards that were entered for a booking are in no wallet.
    if (!isMember || !isCreditCard(card) || card.id === 0) return undefined;
    const lastDigits = getCardMask(card);
    const isFavorite = String(card.id) === String(favorite);
    const onPress = () => {
      dispatch(setFavoriteCreditCardID(isFavorite ? null : card.id));
      const names = { cardType: card.cardType, cardEndingNumber: lastDigits };
      setMessage((before) => ({
        key: (before?.key ?? 0) + 1,
        icon: isFavorite ? 'FAVORITE_EMPTY' : 'FAVORITE',
        text: t(
          isFavorite
            ? 'NATIVE_MY_PAYMENT_METHODS_FAVORITE_UNSELECTED_NOTIFICATION'
            : 'NATIVE_MY_PAYMENT_METHODS_FAVORITE_SELECTED_NOTIFICATION',
          names,
        ),
      }));
    };
    return { lastDigits, isFavorite, onPress };
  };
  const notice = message && (
    <AlertNotification
      key={message.key}
      removeAfter
      slidesUp
      showClose={false}
      color="BLACK"
      icon={message.icon}
      title={message.text}
      onPress={() => setMessage(undefined)}
    />
  );
  return { getFavoriteButtonProps, notice };
};

export type GetFavoriteButtonProps = ReturnType<typeof useFavoriteCard>['getFavoriteButtonProps'];
