import { useRef, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';

import { transparentTopBarStyle } from '#/components/booking/useRouteHeader';
import ButtonFooter from '#/components/controls/button-footer/ButtonFooter';
import { CardFormPage } from '#/components/form/cards/CardFormPage';
import { GiftCardLogo } from '#/components/form/cards/GiftCardForm';
import { TabView } from '#/components/form/TabView';
import { NewCardForm } from '#/components/payment/NewCardForm';
import { NewGiftCardForm } from '#/components/payment/NewGiftCardForm';
import type { FormHandle } from '#/components/form/useFormik';
import type { RootState } from '#/store/asyncActions';
import { getBookingContact } from '#/store/booking/bookingTravelers';
import type { PaymentEntry } from '#/store/payment/paymentEntry';
import { getUnmaskedCard } from '#/store/payment/unmaskedCards';
import { useTrackScreenView } from '#/components/page/useTrackScreenView';
import { useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { createTopBar } from '#/config/createTopBar';
import type { PropsOf } from '#/config/ScreenProps';
import { colors, scaleWithFont } from '#/config/theme';
import { images } from '#/config/theme/images';
import { isCreditCard } from '#/models/profile/cardHelpers';
import type { SavedCard } from '#/models/profile/savedCards';
import { useTopBarHeight } from '#/platform/navigation';

import type { EnteredCard } from '../useCards';
import { EditCardForm } from './EditCardForm';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    BOOKING_PAYMENT_CARD: {
      card?: SavedCard;
      cardFormCallback: (card: EnteredCard) => void;
    };
  }
}

type CardFormKind = 'credit' | 'gift';

/** The image reaches behind the tabs, whose labels take two lines if the font is large. */
const IMAGE_BELOW_TOP_BAR = scaleWithFont(60);

const toEnteredCard = (entry: PaymentEntry | undefined): EnteredCard | undefined =>
  entry?.kind === 'new-card' || entry?.kind === 'gift-card' ? entry : undefined;

/**
 * Lets the user enter a card for the booking, or edit one. It returns the card to the caller and
 * sends nothing.
 */
const CardEntry = ({ componentId, card, cardFormCallback }: PropsOf<'BOOKING_PAYMENT_CARD'>) => {
  const t = useTranslations();
  useTrackScreenView('Card');
  const [kind, setKind] = useState<CardFormKind>(card && !isCreditCard(card) ? 'gift' : 'credit');
  const [entered, setEntered] = useState<Partial<Record<CardFormKind, EnteredCard>>>({});
  const isDone = useRef(false);
  const previousCard = useSelector(({ booking }: RootState) =>
    booking.bookingCachedCards
      ?.map(getUnmaskedCard)
      .findLast((unmaskedCard) => unmaskedCard?.kind === 'new-card'),
  );
  const contact = useSelector(getBookingContact);
  const topBarHeight = useSafeAreaInsets().top + useTopBarHeight();
  const setEntry = (formKind: CardFormKind) => (entry?: EnteredCard) =>
    setEntered((current) => ({ ...current, [formKind]: entry }));

  const forms = { credit: useRef<FormHandle>(null), gift: useRef<FormHandle>(null) };
  const finish = () => {
    const result = entered[kind];
    if (!result) forms[kind].current?.showErrors();
    if (!result || isDone.current) return;
    isDone.current = true;
    cardFormCallback(result);
    void NavigationService.dismissModal(componentId);
  };

  const giftCard = (
    <CardFormPage header={<GiftCardLogo />}>
      <NewGiftCardForm
        ref={forms.gift}
        card={card}
        contact={contact}
        onEntryChange={(entry) => setEntry('gift')(toEnteredCard(entry))}
      />
    </CardFormPage>
  );
  const newCard = (
    <CardFormPage>
      <NewCardForm
        ref={forms.credit}
        hasBilling
        isForBooking
        contact={previousCard ? { ...contact, email: previousCard.card.email } : contact}
        isAdditionalCard={previousCard !== undefined}
        onEntryChange={(entry) => setEntry('credit')(toEnteredCard(entry))}
      />
    </CardFormPage>
  );
  return (
    <View style={[styles.page, { paddingTop: topBarHeight }]}>
      <Image
        accessible={false}
        source={images.BOOKING_PAYMENT_HEADER}
        style={[styles.image, { height: topBarHeight + IMAGE_BELOW_TOP_BAR }]}
      />
      {card ? (
        isCreditCard(card) ? (
          <CardFormPage>
            <EditCardForm ref={forms.credit} card={card} onEntryChange={setEntry('credit')} />
          </CardFormPage>
        ) : (
          giftCard
        )
      ) : (
        <TabView
          color={colors.TRANSPARENT}
          index={kind === 'credit' ? 0 : 1}
          onIndexChange={(index) => setKind(index === 0 ? 'credit' : 'gift')}
          pages={[
            { key: 'first', title: t('NATIVE_ADD_CARD_CREDIT_CARD'), page: newCard },
            { key: 'second', title: t('NATIVE_ADD_CARD_GIFT_CARDS'), page: giftCard },
          ]}
        />
      )}
      <ButtonFooter
        text={t(card ? 'NATIVE_ADD_CARD_SAVE_CHANGES' : 'NATIVE_MY_PAYMENT_METHODS_ADD_CARD')}
        onButtonPress={finish}
      />
    </View>
  );
};

CardEntry.navigatorStyle = transparentTopBarStyle;
CardEntry.navigatorOptions = createTopBar({
  title: 'NATIVE_MY_PAYMENT_METHODS_ADD_CARD',
  showClose: true,
});

export default CardEntry;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.WHITE },
  image: { position: 'absolute', top: 0, left: 0, width: '100%' },
});
