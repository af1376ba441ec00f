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
import type { FormHandle } from '#/components/form/useFormik';
import { TabView } from '#/components/form/TabView';
import { usePreloadScreens } from '#/components/page/usePreloadScreens';
import { useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { showMessage } from '#/config/showMessage';
import { colors } from '#/config/theme';
import { CardTypes } from '#/models/forms/cards';
import type { FormValues } from '#/models/forms/valuePath';
import { Navigation } from '#/platform/navigation';
import { ActionTypes } from '#/reducers/asyncActionTypes';
import { type AppDispatch, isFailure, type RootState } from '#/store/asyncActions';
import { clearLogInError } from '#/store/api/profileActions';
import { changeCreditCard, changeGiftCard } from '../shared/changeCard';
import { useMemberTopBarColor } from '../shared/useMemberTopBarColor';
import { useCloseOnMemberChange } from '../shared/useCloseOnMemberChange';
import { AddCardErrorOverlay } from './AddCardErrorOverlay';

interface Props {
  componentId: string;
  language: string;
  dispatch: AppDispatch;
}

/** The code with which the member service refuses a session that it takes for broken. */
const INVALID_SESSION_CODE = '500102';

/** What both forms have reported last. They report each letter; the page is rendered again only for `isValid`. */
const useCardFormStates = () => {
  const valuesOf = useRef<Record<string, FormValues>>({});
  const [isValid, setIsValid] = useState<Record<string, boolean>>({});
  const setFormState = useCallback((report: CardFormState) => {
    const kind = String(report.values.lookupType);
    valuesOf.current[kind] = report.values;
    setIsValid((former) =>
      former[kind] === report.isValid ? former : { ...former, [kind]: report.isValid },
    );
  }, []);
  return { valuesOf, isValid, setFormState };
};

/** How the card of a form is saved, and with what code that has failed. */
const useCardSaver = ({ componentId, dispatch }: Props) => {
  const t = useTranslations();
  const { code } = useSelector(({ profile }: RootState) => profile.error);
  const [failedCode, setFailedCode] = useState<string>();

  const [isSaving, save] = useAsyncCallback(async (kind: string, values: FormValues) => {
    const { CREDIT_CARD } = CardTypes;
    const change = kind === CREDIT_CARD ? changeCreditCard : changeGiftCard;
    const answer = await dispatch(change('add', values));
    if (!isFailure(answer)) {
      await NavigationService.dismissModal(componentId);
      return;
    }
    // The app itself tells of other failures: those of gift cards and of a silent sign-in.
    if (answer.incident.isSilent) return;
    if (kind !== CREDIT_CARD || !isAddCardAction(answer.incident.actionType)) return;
    if (Navigation.isOpen(componentId)) setFailedCode(String(answer.incident.code));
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

/** Adds a payment card or a gift card to the member's wallet, and closes once it is there. */
export const AddCardPage = (props: Props) => {
  const t = useTranslations();
  usePreloadScreens(PICKER_SCREENS);
  const color = useMemberTopBarColor();
  useCloseOnMemberChange();
  const store = useStore<RootState>();
  const [firstValues] = useState(() => ({
    ...defaultValues,
    ...getMemberBilling(store.getState()),
  }));
  const [index, setIndex] = useState(0);
  const { valuesOf, isValid, setFormState } = useCardFormStates();
  const { save, isSaving, failedCode, dismissError } = useCardSaver(props);
  const isBusy = useSelector(isWalletBusy) || isSaving;
  const kind = index === 0 ? CardTypes.CREDIT_CARD : CardTypes.UATP;
  const forms = [useRef<FormHandle>(null), useRef<FormHandle>(null)] as const;
  const add = () =>
    isValid[kind] ? save(kind, valuesOf.current[kind]!) : forms[index]?.current?.showErrors();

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
                ref={forms[0]}
                initialValues={firstValues}
                isAddCard
                setFormValues={setFormState}
              />
            ),
          },
          {
            key: 'second',
            title: t('NATIVE_ADD_CARD_GIFT_CARDS'),
            page: <GiftCardForm ref={forms[1]} setFormValues={setFormState} />,
          },
        ]}
      />
      <ButtonFooter
        requireInternet
        buttonDisabled={isBusy}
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
