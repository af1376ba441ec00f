import { StyleSheet, View } from 'react-native';

import ButtonDestinationType from '#/components/controls/button-destination-type/ButtonDestinationType';
import { AsyncContent } from '#/components/page/AsyncContent';
import { Notice } from '#/components/page/Notice';
import { Skeleton } from '#/components/page/Skeleton';
import { useLoad } from '#/components/page/useLoad';
import type { PaymentFormState } from '#/components/payment/usePayment';
import type { GetFavoriteButtonProps } from '#/components/payment/useFavoriteCard';
import { useTranslations } from '#/components/text';
import { useCallAirlineAction } from '#/components/trip/useCallAirlineAction';
import { colors } from '#/config/theme';
import type { MoneyAndPoints } from '#/models/base/money';

import { CardPager } from './CardPager';
import { CashTerms } from './CashTerms';
import { Financing } from './financing/Financing';
import type { PaymentSelection } from './usePaymentSelection';

const PaymentMethodTabs = ({
  isCash,
  onPress,
}: {
  isCash: boolean;
  onPress: (isCash: boolean) => void;
}) => {
  const t = useTranslations();
  const tabStyles = {
    colorActive: styles.selected,
    colorInactive: styles.unselected,
    indicatorActive: styles.selectedLine,
    indicatorInactive: styles.unselectedLine,
  };
  return (
    <View role="tablist" style={styles.tabs}>
      {([false, true] as const).map((isCashTab) => (
        <ButtonDestinationType
          key={String(isCashTab)}
          {...tabStyles}
          title={t(isCashTab ? 'NATIVE_BOOKING_PAYMENT_CASH' : 'NATIVE_BOOKING_PAYMENT_CARD')}
          active={isCash === isCashTab}
          onPress={() => onPress(isCashTab)}
        />
      ))}
    </View>
  );
};

interface Props {
  choice: PaymentSelection;
  payment: PaymentFormState;
  getFavoriteButtonProps: GetFavoriteButtonProps;
  total: MoneyAndPoints;
}

export const BookingPaymentMethods = ({
  choice,
  payment,
  getFavoriteButtonProps,
  total,
}: Props) => {
  const t = useTranslations();
  const callAction = useCallAirlineAction();
  const { payable, failureCount } = payment;
  const paymentOptions = useLoad(payable.id, (dispatch) => dispatch(payable.getPaymentOptions()));
  return (
    <AsyncContent load={paymentOptions} skeleton={<Skeleton height={160} borderRadius={16} />}>
      {() => (
        <>
          {choice.isCashOffered && !choice.canPayCash && (
            <Notice>{t('NATIVE_BOOKING_PAYMENT_HELD_CASH')}</Notice>
          )}
          {choice.canPayCash && (
            <PaymentMethodTabs isCash={choice.isCash} onPress={choice.setWantsCash} />
          )}
          {choice.isCash ? (
            <CashTerms choice={choice} />
          ) : (
            <>
              <CardPager {...{ choice, failureCount, getFavoriteButtonProps }} />
              <Financing choice={choice} total={total} />
              {choice.cards.length === 0 && !choice.isCashOffered && (
                <Notice action={callAction}>{t('NATIVE_BOOKING_PAYMENT_WITHOUT_CARD')}</Notice>
              )}
            </>
          )}
        </>
      )}
    </AsyncContent>
  );
};

const styles = StyleSheet.create({
  tabs: { flexDirection: 'row' },
  selected: { color: colors.QV_LIGHT_BLUE },
  unselected: { color: colors.GREY },
  selectedLine: { height: 2, backgroundColor: colors.QV_LIGHT_BLUE },
  unselectedLine: { height: StyleSheet.hairlineWidth, backgroundColor: colors.GREY_LIGHT },
});
