import { useRef, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';

import { barOverHead } from '#/components/booking/useRouteHead';
import { ButtonFooter } from '#/components/controls/button-footer';
import { CardFormPage } from '#/components/form/cards/CardFormPage';
import { GiftCardLogo } from '#/components/form/cards/GiftCardForm';
import { TabPages } from '#/components/form/TabPages';
import { NewCardForm } from '#/components/payment/NewCardForm';
import { NewGiftCardForm } from '#/components/payment/NewGiftCardForm';
import type { FormHandle } from '#/components/form/useFormik';
import type { RootState } from '#/store/asyncActions';
import type { PaymentEntry } from '#/store/payment/paymentEntry';
import { getContact } from '#/store/bookingTravelers';
import { getTypedCard } from '#/store/payment/typedCards';
import { useVisitReport } from '#/components/page/useVisitReport';
import { useTexts } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { screenBar } from '#/config/screenBar';
import type { PropsOf } from '#/config/ScreenProps';
import { colors, growWithType } from '#/config/theme';
import { images } from '#/config/theme/images';
import { isCreditCard } from '#/models/profile/cardHelpers';
import type { SavedCard } from '#/models/profile/savedCards';
import { useTopBarHeight } from '#/platform/navigation';

import type { EnteredCard } from '../useCards';
import { CorrectedCardForm } from './CorrectedCardForm';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    BOOKING_PAYMENT_CARD: {
      /** A card to correct. */
      card?: SavedCard;
      cardFormCallback: (card: EnteredCard) => void;
    };
  }
}

type Kind = 'credit' | 'gift';

/** So far the picture reaches below the bar: behind the tabs, whose words take two lines in large letters. */
const BELOW_BAR = growWithType(60);

const toEntered = (entry: PaymentEntry | undefined): EnteredCard | undefined =>
  entry?.kind === 'new-card' || entry?.kind === 'gift-card' ? entry : undefined;

/** Takes in a card to pay the booking with, or corrects one. It hands the card back, and sends nothing. */
const CardEntry = ({ componentId, card, cardFormCallback }: PropsOf<'BOOKING_PAYMENT_CARD'>) => {
  const t = useTexts();
  useVisitReport('Card');
  const [kind, setKind] = useState<Kind>(card && !isCreditCard(card) ? 'gift' : 'credit');
  const [entered, setEntered] = useState<Partial<Record<Kind, EnteredCard>>>({});
  const isDone = useRef(false);
  const former = useSelector(({ booking }: RootState) =>
    booking.bookingCachedCards?.map(getTypedCard).findLast((typed) => typed?.kind === 'new-card'),
  );
  const contact = useSelector(getContact);
  const bar = useSafeAreaInsets().top + useTopBarHeight();
  const keep = (of: Kind) => (entry?: EnteredCard) =>
    setEntered((former) => ({ ...former, [of]: entry }));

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
        onEntry={(entry) => keep('gift')(toEntered(entry))}
      />
    </CardFormPage>
  );
  const newCard = (
    <CardFormPage>
      <NewCardForm
        ref={forms.credit}
        hasBilling
        isForBooking
        // Whoever types a second card has typed the first one, too.
        contact={former ? { ...contact, email: former.card.email } : contact}
        isAnother={former !== undefined}
        onEntry={(entry) => keep('credit')(toEntered(entry))}
      />
    </CardFormPage>
  );
  return (
    <View style={[styles.page, { paddingTop: bar }]}>
      <Image
        accessible={false}
        source={images.BOOKING_PAYMENT_HEADER}
        style={[styles.picture, { height: bar + BELOW_BAR }]}
      />
      {card ? (
        isCreditCard(card) ? (
          <CardFormPage>
            <CorrectedCardForm ref={forms.credit} card={card} onEntry={keep('credit')} />
          </CardFormPage>
        ) : (
          giftCard
        )
      ) : (
        <TabPages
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

CardEntry.navigatorStyle = barOverHead;
CardEntry.navigatorOptions = screenBar({
  title: 'NATIVE_MY_PAYMENT_METHODS_ADD_CARD',
  hasCross: true,
});

export default CardEntry;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.WHITE },
  picture: { position: 'absolute', top: 0, left: 0, width: '100%' },
});
