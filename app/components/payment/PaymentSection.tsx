import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { AsyncContent } from '#/components/page/AsyncContent';
import { useLayoutAnimationState } from '#/components/page/motion/useLayoutAnimationState';
import { Skeleton } from '#/components/page/Skeleton';
import { useLoad } from '#/components/page/useLoad';
import { metrics } from '#/config/theme';
import { waitForPaint } from '#/platform/idle';
import { retrieveCountries } from '#/store/api/contentActions';
import type { RootState } from '#/store/asyncActions';
import type { PaymentOptions } from '#/store/payment/payable';
import { getBankCards } from '#/store/profile/paymentCards';
import { getLanguage } from '#/store/sessionSelectors';

import { getOfferedMethods, type PaymentMethod } from './paymentMethods';
import { PaymentMethodBox } from './PaymentMethodBox';
import type { PaymentFormState } from './usePayment';

interface PaymentSectionProps {
  payment: PaymentFormState;
  hasBilling?: boolean;
  terms?: ReactNode;
}

const Methods = ({
  payment,
  hasBilling = false,
  terms,
  acceptsCards,
}: PaymentSectionProps & PaymentOptions) => {
  const { payable, setEntry } = payment;
  const { money: total, points } = payable.due;
  const methods = getOfferedMethods({ total, points, acceptsCards });
  const hasCards = useSelector((state: RootState) => getBankCards(state).length > 0);
  const [openMethod, setOpenMethod] = useLayoutAnimationState<PaymentMethod | undefined>(
    hasBilling && acceptsCards && hasCards ? methods[0] : undefined,
  );
  return (
    <View style={styles.section}>
      {methods.map((method) => (
        <PaymentMethodBox
          key={method}
          method={method}
          // Points need no input, so their box is always open.
          isOpen={method === openMethod || method === 'POINTS'}
          onOpen={() => {
            if (method === openMethod) return;
            setEntry(undefined);
            setOpenMethod(method);
          }}
          {...{ payment, hasBilling, terms }}
        />
      ))}
    </View>
  );
};

const MethodsSkeleton = () => (
  <View style={styles.section}>
    <Skeleton height={76} borderRadius={metrics.borderRadius} />
    <Skeleton height={76} borderRadius={metrics.borderRadius} />
  </View>
);

export const PaymentSection = (props: PaymentSectionProps) => {
  const { payment, hasBilling } = props;
  const { payable } = payment;
  const language = useSelector(getLanguage);
  const hasCountries = useSelector(({ country }: RootState) => country.countryContent.length > 0);
  const isDue = payable.due.money > 0;
  // The key doesn't contain the cart: if the cart is renewed, the entered values stay.
  const means = useLoad(isDue && payable.id ? 'means' : undefined, async (dispatch) => {
    await waitForPaint();
    const [paymentOptions] = await Promise.all([
      dispatch(payable.getPaymentOptions()),
      hasBilling && !hasCountries && dispatch(retrieveCountries(language)),
    ]);
    return paymentOptions;
  });
  if (!isDue) return <Methods {...props} acceptsCards={false} />;
  return (
    <AsyncContent load={means} skeleton={<MethodsSkeleton />}>
      {({ acceptsCards }) => <Methods {...props} acceptsCards={acceptsCards} />}
    </AsyncContent>
  );
};

const styles = StyleSheet.create({
  section: { gap: 12 },
});
