import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { useLayoutAnimationState } from '#/components/page/motion/useLayoutAnimationState';
import { Notice } from '#/components/page/Notice';
import { Skeleton } from '#/components/page/skeleton';
import { useTexts } from '#/components/text';
import { metrics } from '#/config/theme';
import { OPERATION_TYPES } from '#/models/cart/operationTypes';
import { PAYMENT_TYPES } from '#/models/cart/paymentClasses';
import { retrieveFormsOfPayment } from '#/store/api/cartActions';
import { retrieveCountries } from '#/store/api/contentActions';
import { type AppDispatch, isFailure, type RootState } from '#/store/asyncActions';
import { getLanguage, getStorefront } from '#/store/sessionSelectors';
import { shownByScreen } from '#/store/shownByScreen';

import { getOfferedMethods, type PaymentMethod } from './paymentMethods';
import { PaymentMethodBox } from './PaymentMethodBox';
import type { Payment } from './usePayment';

type Loading = 'loading' | 'failed' | { acceptsCards: boolean };

/** Asks the airline how the cart can be paid. */
const useFormsOfPayment = ({ cart }: Payment, hasBilling: boolean) => {
  const dispatch = useDispatch<AppDispatch>();
  const storefront = useSelector(getStorefront);
  const language = useSelector(getLanguage);
  const hasCountries = useSelector(({ country }: RootState) => country.countryContent.length > 0);
  const [forms, setForms] = useState<Loading>('loading');
  const [attempt, setAttempt] = useState(0);
  const { id } = cart;
  const isManage = cart.type === OPERATION_TYPES.MANAGE;
  const isDue = cart.getCartTotal() > 0;

  useEffect(() => {
    if (!isDue || !id) return undefined;
    let isCurrent = true;
    const load = async () => {
      // A cart that was renewed is paid as before: what is typed in stays.
      setForms((known) => (known === 'failed' ? 'loading' : known));
      const operation = isManage ? OPERATION_TYPES.MANAGE : OPERATION_TYPES.CHECKIN;
      const [answer] = await Promise.all([
        shownByScreen(dispatch)(retrieveFormsOfPayment(storefront, id, operation)),
        hasBilling && !hasCountries && dispatch(retrieveCountries(language)),
      ]);
      if (!isCurrent) return;
      if (isFailure(answer)) setForms('failed');
      else
        setForms({
          acceptsCards: answer.getAvailablePaymentOptions().includes(PAYMENT_TYPES.CREDIT),
        });
    };
    void load();
    return () => {
      isCurrent = false;
    };
    // The countries are only looked for where they are missing at the start.
    // oxlint-disable-next-line react/exhaustive-deps
  }, [id, isManage, isDue, storefront, attempt]);

  return { forms, tryAgain: () => setAttempt(attempt + 1) };
};

export interface PaymentSectionProps {
  /** Of `usePayment`. */
  payment: Payment;
  /** Asks for the bill's address too, and offers a member to keep a new card. */
  hasBilling?: boolean;
}

/** How a person wants to pay: a box for each way, the first one open. */
export const PaymentSection = ({ payment, hasBilling = false }: PaymentSectionProps) => {
  const t = useTexts();
  const { cart, setEntry } = payment;
  const { forms, tryAgain } = useFormsOfPayment(payment, hasBilling);
  const [chosen, setChosen] = useLayoutAnimationState<PaymentMethod | undefined>(undefined);
  const total = cart.getCartTotal();

  if (total > 0 && forms === 'loading') {
    return (
      <View style={styles.section}>
        <Skeleton height={76} borderRadius={metrics.borderRadius} />
        <Skeleton height={76} borderRadius={metrics.borderRadius} />
      </View>
    );
  }
  if (forms === 'failed') {
    return (
      <Notice kind="failure" action={{ label: t('NATIVE_A11Y_TRY_AGAIN'), onPress: tryAgain }}>
        {t('NATIVE_PAYMENT_METHODS_FAILED')}
      </Notice>
    );
  }

  const acceptsCards = forms !== 'loading' && forms.acceptsCards;
  const points = cart.getTotalShoppingCartPoints();
  const methods = getOfferedMethods({ total, points, acceptsCards });
  const open = chosen && methods.includes(chosen) ? chosen : methods[0];
  return (
    <View style={styles.section}>
      {methods.map((method) => (
        <PaymentMethodBox
          key={method}
          method={method}
          isOpen={method === open}
          onOpen={() => {
            if (method === open) return;
            setEntry(undefined);
            setChosen(method);
          }}
          payment={payment}
          hasBilling={hasBilling}
        />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  section: { gap: 12 },
});
