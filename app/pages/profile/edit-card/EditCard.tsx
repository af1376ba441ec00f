import { useCallback, useRef, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import ButtonFooter from '#/components/controls/button-footer/ButtonFooter';
import { useAsyncCallback } from '#/components/controls/touchable/useAsyncCallback';
import { type CardFormState, CreditCardForm } from '#/components/form/cards/CreditCardForm';
import { GiftCardForm } from '#/components/form/cards/GiftCardForm';
import { isWalletBusy } from '#/components/form/cards/isWalletBusy';
import { useTrackScreenView } from '#/components/page/useTrackScreenView';
import { useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { createTopBar } from '#/config/createTopBar';
import { showNoInternetMessage } from '#/config/showNoInternetMessage';
import { colors } from '#/config/theme';
import { findImage } from '#/config/theme/images';
import type { FormValues } from '#/models/forms/valuePath';
import { isCreditCard } from '#/models/profile/cardHelpers';
import type { SavedCard } from '#/models/profile/savedCards';
import { isConnected } from '#/platform/network';
import { type AppDispatch, isFailure } from '#/store/asyncActions';

import { type CardChange, changeCreditCard, changeGiftCard } from '../shared/changeCard';
import { useMemberTopBarColor } from '../shared/useMemberTopBarColor';
import { useCloseOnMemberChange } from '../shared/useCloseOnMemberChange';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    EDIT_CARD: { card: SavedCard };
  }
}

interface Props {
  card: SavedCard;
  componentId: string;
  dispatch: AppDispatch;
}

const CardBrandLogo = ({ cardType }: { cardType: string }) => (
  <View style={styles.header}>
    <Image
      source={findImage(`PAYMENT_METHOD_${cardType}`)}
      resizeMode="contain"
      style={styles.brand}
    />
  </View>
);

const EditCard = ({ card, componentId, dispatch }: Props) => {
  const t = useTranslations();
  useTrackScreenView('profile-editCard');
  useMemberTopBarColor();
  useCloseOnMemberChange();
  const values = useRef<FormValues>({});
  const [isValid, setIsValid] = useState(false);
  const setFormValues = useCallback((report: CardFormState) => {
    values.current = report.values;
    setIsValid(report.isValid);
  }, []);

  const [isChanging, change] = useAsyncCallback(async (kind: CardChange) => {
    const createAction = isCreditCard(card) ? changeCreditCard : changeGiftCard;
    const result = await dispatch(createAction(kind, values.current));
    if (!isFailure(result)) await NavigationService.dismissModal(componentId);
  });
  const isBusy = useSelector(isWalletBusy) || isChanging;
  const remove = () => void (isConnected() ? change('remove') : showNoInternetMessage());

  return (
    <View style={styles.page}>
      {isCreditCard(card) ? (
        <CreditCardForm
          card={card}
          removeCreditCard={remove}
          renderHeader={() => <CardBrandLogo cardType={card.cardType} />}
          setFormValues={setFormValues}
        />
      ) : (
        <GiftCardForm card={card} removeGiftCard={remove} setFormValues={setFormValues} />
      )}
      <ButtonFooter
        requireInternet
        buttonDisabled={!isValid || isBusy}
        isLoading={isBusy}
        onButtonPress={() => change('update')}
        text={t('NATIVE_ADD_CARD_SAVE_CHANGES')}
      />
    </View>
  );
};

EditCard.navigatorOptions = createTopBar({ title: 'NATIVE_ADD_CARD_EDIT_CARD', showClose: true });

export default EditCard;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.WHITE },
  header: {
    alignItems: 'center',
    paddingVertical: 20,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.GREY_MEDIUM,
  },
  brand: { width: 64, height: 40 },
});
