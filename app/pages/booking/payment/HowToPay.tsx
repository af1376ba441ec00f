import { StyleSheet, View } from 'react-native';

import { ButtonDestinationType } from '#/components/controls/button-destination-type';
import { Loaded } from '#/components/page/Loaded';
import { Notice } from '#/components/page/Notice';
import { Skeleton } from '#/components/page/Skeleton';
import { useLoad } from '#/components/page/useLoad';
import type { PaymentInquiry } from '#/components/payment/usePayment';
import type { FavoriteOf } from '#/components/payment/useFavorite';
import { useTexts } from '#/components/text';
import { colors } from '#/config/theme';
import type { Due } from '#/models/base/money';

import { CardRow } from './CardRow';
import { CashTerms } from './CashTerms';
import { Financing } from './financing/Financing';
import type { Choice } from './useChoice';

const Tabs = ({ isCash, onPress }: { isCash: boolean; onPress: (isCash: boolean) => void }) => {
  const t = useTexts();
  const looks = {
    colorActive: styles.chosen,
    colorInactive: styles.other,
    indicatorActive: styles.chosenLine,
    indicatorInactive: styles.otherLine,
  };
  return (
    <View role="tablist" style={styles.tabs}>
      {([false, true] as const).map((isOfCash) => (
        <ButtonDestinationType
          key={String(isOfCash)}
          {...looks}
          title={t(isOfCash ? 'NATIVE_BOOKING_PAYMENT_CASH' : 'NATIVE_BOOKING_PAYMENT_CARD')}
          active={isCash === isOfCash}
          onPress={() => onPress(isOfCash)}
        />
      ))}
    </View>
  );
};

interface Props {
  choice: Choice;
  payment: PaymentInquiry;
  favoriteOf: FavoriteOf;
  /** What is paid, without the fee of a plan. */
  total: Due;
}

/** Asks the airline how the booking can be paid, and the traveller which of that it shall be. */
export const HowToPay = ({ choice, payment, favoriteOf, total }: Props) => {
  const t = useTexts();
  const { payable, failures } = payment;
  const means = useLoad(payable.id, (dispatch) => dispatch(payable.getMeans()));
  return (
    <Loaded load={means} shape={<Skeleton height={160} borderRadius={16} />}>
      {() => (
        <>
          {choice.isHoldInTheWayOfCash && <Notice>{t('NATIVE_BOOKING_PAYMENT_HELD_CASH')}</Notice>}
          {choice.canPayCash && <Tabs isCash={choice.isCash} onPress={choice.setCash} />}
          {choice.isCash ? (
            <CashTerms choice={choice} />
          ) : (
            <>
              <CardRow {...{ choice, failures, favoriteOf }} />
              <Financing choice={choice} total={total} />
            </>
          )}
        </>
      )}
    </Loaded>
  );
};

const styles = StyleSheet.create({
  tabs: { flexDirection: 'row' },
  chosen: { color: colors.QV_LIGHT_BLUE },
  other: { color: colors.GREY },
  chosenLine: { height: 2, backgroundColor: colors.QV_LIGHT_BLUE },
  otherLine: { height: StyleSheet.hairlineWidth, backgroundColor: colors.GREY_LIGHT },
});
