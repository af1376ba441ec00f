import { useCallback, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector, useStore } from 'react-redux';

import ButtonFooter from '#/components/controls/button-footer/ButtonFooter';
import { useAsyncCallback } from '#/components/controls/touchable/useAsyncCallback';
import { type CardFormState, CreditCardForm } from '#/components/form/cards/CreditCardForm';
import { defaultValues } from '#/components/form/cards/creditCardConfig';
import { GiftCardForm } from '#/components/form/cards/GiftCardForm';
import { isWalletBusy } from '#/components/form/cards/isWalletBusy';
import { getMemberBilling } from '#/components/form/cards/memberBilling';
import { PICKER_SCREENS } from '#/components/form/openPicker';
import { TabView } from '#/components/form/TabView';
import { usePreloadScreens } from '#/components/page/usePreloadScreens';
import { useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { showMessage } from '#/config/showMessage';
import { colors } from '#/config/theme';
import { CardTypes, walletCountries } from '#/models/forms/cards';
import type { FormValues } from '#/models/forms/valuePath';
import { Navigation } from '#/platform/navigation';
import { ActionTypes } from '#/reducers/asyncActionTypes';
import { type AppDispatch, isFailure, type RootState } from '#/store/asyncActions';
import { clearLogInError } from '#/store/profile/profileActions';
import { changeCreditCard, changeGiftCard } from '../shared/changeCard';
import { useMemberTopBarColor } from '../shared/useMemberTopBarColor';
import { useCloseOnMemberChange } from '../shared/useCloseOnMemberChange';
import { AddCardErrorOverlay } from './AddCardErrorOverlay';

interface Props {
  componentId: string;
  language: string;
  dispatch: AppDispatch;
}

/** The member service rejects a broken session with this code. */
const INVALID_SESSION_CODE = '500102';

/** The forms report each letter, but the page renders only when `isValid` changes. */
const useCardFormStates = () => {
  const valuesByKind = useRef<Record<string, FormValues>>({});
  const [isValid, setIsValid] = useState<Record<string, boolean>>({});
  const setFormState = useCallback((report: CardFormState) => {
    const kind = String(report.values.lookupType);
    valuesByKind.current[kind] = report.values;
    setIsValid((previous) =>
      previous[kind] === report.isValid ? previous : { ...previous, [kind]: report.isValid },
    );
  }, []);
  return { valuesByKind, isValid, setFormState };
};

const useCardSaver = ({ componentId, dispatch }: Props) => {
  const t = useTranslations();
  const { code } = useSelector(({ profile }: RootState) => profile.error);
  const [failedCode, setFailedCode] = useState<string>();

  const [isSaving, save] = useAsyncCallback(async (kind: string, values: FormValues) => {
    const { CREDIT_CARD } = CardTypes;
    const change = kind === CREDIT_CARD ? changeCreditCard : changeGiftCard;
    const result = await dispatch(change('add', values));
    if (!isFailure(result)) {
      await NavigationService.dismissModal(componentId);
      return;
    }
    // Only a rejected credit card is handled here. The error overlay shows all other failures.
    if (result.incident.isSilent) return;
    if (kind !== CREDIT_CARD || !isAddCardAction(result.incident.actionType)) return;
    if (Navigation.isOpen(componentId)) setFailedCode(String(result.incident.code));
    else void showMessage(t('NATIVE_ADD_CARD_NOT_SAVED'), t('NATIVE_ADD_CARD_NOT_SAVED_TEXT'));
  });
  return {
    save,
    isSaving,
    failedCode: failedCode ?? (code === INVALID_SESSION_CODE ? code : undefined),
    dismissError: () => {
      setFailedCode(undefined);
      dispatch(clearLogInError());
    },
  };
};

const isAddCardAction = (actionType: string | undefined): boolean =>
  actionType === ActionTypes.ADD_USER_PROFILE_CREDIT_CARD.START;

const getInitialValues = (state: RootState) => {
  const { billingAddress, ...contact } = getMemberBilling(state);
  const isSelectable = walletCountries.includes(billingAddress?.country ?? '');
  return { ...defaultValues, ...contact, ...(isSelectable && { billingAddress }) };
};

export const AddCardPage = (props: Props) => {
  const t = useTranslations();
  usePreloadScreens(PICKER_SCREENS);
  const color = useMemberTopBarColor();
  useCloseOnMemberChange();
  const store = useStore<RootState>();
  const [initialValues] = useState(() => getInitialValues(store.getState()));
  const [index, setIndex] = useState(0);
  const { valuesByKind, isValid, setFormState } = useCardFormStates();
  const { save, isSaving, failedCode, dismissError } = useCardSaver(props);
  const isBusy = useSelector(isWalletBusy) || isSaving;
  const kind = index === 0 ? CardTypes.CREDIT_CARD : CardTypes.UATP;
  const add = () => save(kind, valuesByKind.current[kind]!);

  return (
    <View style={styles.page}>
      <TabView
        color={color}
        index={index}
        onIndexChange={setIndex}
        pages={[
          {
            key: 'first',
            title: t('NATIVE_ADD_CARD_CREDIT_CARD'),
            page: (
              <CreditCardForm
                initialValues={initialValues}
                isAddCard
                setFormValues={setFormState}
              />
            ),
          },
          {
            key: 'second',
            title: t('NATIVE_ADD_CARD_GIFT_CARDS'),
            page: <GiftCardForm email={initialValues.email} setFormValues={setFormState} />,
          },
        ]}
      />
      <ButtonFooter
        requireInternet
        buttonDisabled={isBusy || !isValid[kind]}
        isLoading={isBusy}
        onButtonPress={add}
        text={t('NATIVE_MY_PAYMENT_METHODS_ADD_CARD')}
      />
      <AddCardErrorOverlay code={failedCode} language={props.language} onClose={dismissError} />
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.WHITE },
});
