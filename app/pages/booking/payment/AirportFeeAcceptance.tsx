import { StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { AmountRow } from '#/components/layout/AmountRow';
import Card from '#/components/layout/card/Card';
import { softShadow } from '#/components/layout/card/softShadow';
import { Text, useTranslations } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import type { RootState } from '#/store/asyncActions';
import { setAcceptedTUACharge } from '#/store/booking/bookingFlowActions';
import { getStorefront } from '#/store/sessionSelectors';

/**
 * True until the user has accepted the airport fee, after the travelers or on the payment step.
 * Only the Mexican market requires it.
 */
export const useNeedsFeeAcceptance = (cart: BookingShoppingCartUIModel): boolean => {
  const isAccepted = useSelector(({ booking }: RootState) => booking.hasAcceptedTUACharge);
  const storefront = useSelector(getStorefront);
  // With a fare lock, only the fee for the lock is paid now.
  return cart.hasTUACharge && storefront === 'mx' && !cart.isFareLockOfferSelected && !isAccepted;
};

export const AirportFeeAcceptance = ({ cart }: { cart: BookingShoppingCartUIModel }) => {
  const t = useTranslations();
  const dispatch = useDispatch();
  return (
    <Card padding={16} style={[softShadow, styles.card]}>
      <AmountRow
        name={<Text variant="title">{t('NATIVE_TUA_DESCRIPTION_MODAL_TITLE')}</Text>}
        amount={
          <Text variant="figure">
            {MessageFormat.formatCurrency(cart.getTUATotal(), { alwaysShowsCents: true })}
          </Text>
        }
      />
      <Text tone="secondary">{t('NATIVE_TUA_DESCRIPTION_MODAL_TEXT_2')}</Text>
      <ButtonGeneral onPress={() => dispatch(setAcceptedTUACharge(true))}>
        {t('NATIVE_BUTTON_ACCEPT')}
      </ButtonGeneral>
    </Card>
  );
};

const styles = StyleSheet.create({ card: { gap: 12 } });
