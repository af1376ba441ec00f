import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { useLayoutAnimationState } from '#/components/page/motion/useLayoutAnimationState';
import { Notice } from '#/components/page/Notice';
import { Skeleton } from '#/components/page/Skeleton';
import { useTexts } from '#/components/text';
import { metrics } from '#/config/theme';
import { whenDrawn } from '#/platform/idle';
import { retrieveCountries } from '#/store/api/contentActions';
import { type AppDispatch, isFailure, type RootState } from '#/store/asyncActions';
import { getLanguage } from '#/store/sessionSelectors';
import { shownByScreen } from '#/store/shownByScreen';

import type { PaymentMeans } from './payable';
import { getOfferedMethods, type PaymentMethod } from './paymentMethods';
import { PaymentMethodBox } from './PaymentMethodBox';
import type { PaymentInquiry } from './usePayment';

type Loading = 'loading' | 'failed' | PaymentMeans;

/** Asks the airline how it lets somebody pay. */
const useMeans = ({ payable }: PaymentInquiry, hasBilling: boolean) => {
  const dispatch = useDispatch<AppDispatch>();
  const language = useSelector(getLanguage);
  const hasCountries = useSelector(({ country }: RootState) => country.countryContent.length > 0);
  const [means, setMeans] = useState<Loading>('loading');
  const [attempt, setAttempt] = useState(0);
  const { id } = payable;
  const isDue = payable.due.money > 0;

  useEffect(() => {
    if (!isDue || !id) return undefined;
    let isCurrent = true;
    const load = async () => {
      // A cart that was renewed is paid as before: what is typed in stays.
      setMeans((known) => (known === 'failed' ? 'loading' : known));
      // The page shows first what is to be paid.
      await whenDrawn();
      const [answer] = await Promise.all([
        shownByScreen(dispatch)(payable.getMeans()),
        hasBilling && !hasCountries && dispatch(retrieveCountries(language)),
      ]);
      if (isCurrent) setMeans(isFailure(answer) ? 'failed' : answer);
    };
    void load();
    return () => {
      isCurrent = false;
    };
    // A cart is asked for once, and the countries only where they are missing at the start.
    // oxlint-disable-next-line react/exhaustive-deps
  }, [id, isDue, attempt]);

  return { means, tryAgain: () => setAttempt(attempt + 1) };
};

interface PaymentSectionProps {
  /** Of `usePayment`. */
  payment: PaymentInquiry;
  /** Asks for the bill's address too, and offers a member to keep a new card. */
  hasBilling?: boolean;
}

/** How a person wants to pay: a box for each way, the first one open. */
export const PaymentSection = ({ payment, hasBilling = false }: PaymentSectionProps) => {
  const t = useTexts();
  const { payable, setEntry } = payment;
  const { means, tryAgain } = useMeans(payment, hasBilling);
  const [chosen, setChosen] = useLayoutAnimationState<PaymentMethod | undefined>(undefined);
  const { money: total, points } = payable.due;

  if (total > 0 && means === 'loading') {
    return (
      <View style={styles.section}>
        <Skeleton height={76} borderRadius={metrics.borderRadius} />
        <Skeleton height={76} borderRadius={metrics.borderRadius} />
      </View>
    );
  }
  if (means === 'failed') {
    return (
      <Notice kind="failure" action={{ label: t('NATIVE_A11Y_TRY_AGAIN'), onPress: tryAgain }}>
        {t('NATIVE_PAYMENT_METHODS_FAILED')}
      </Notice>
    );
  }

  const acceptsCards = means !== 'loading' && means.acceptsCards;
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
