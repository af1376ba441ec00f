import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import Link from '#/components/controls/link/Link';
import OverlayModalWrapper from '#/components/overlays/overlay-modal-wrapper/OverlayModalWrapper';
import { PriceRow, useBookingCart } from '#/components/step';
import { useTranslations } from '#/components/text';
import { useIsBusy } from '#/flows/engine/busyScreens';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { getInsuredTravelers, applyCoversToCart } from '#/models/booking/insuredTravelers';
import { MARKETS } from '#/models/cart/markets';
import { getCoverTotal } from '#/models/rules/covers';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { setEnableInsuranceAncillarySelect } from '#/store/booking/bookingFlowActions';

import { CoverList } from './CoverList';
import { InsuranceOptions } from './InsuranceOptions';
import { COVER_GROUP_NAMES } from './coverGroups';
import { trackInsuranceChanges } from './trackInsuranceChanges';
import { useInsuranceSelection } from './useInsuranceSelection';

interface Props {
  cart: BookingShoppingCartUIModel;
  onClose: () => void;
  onAccept: () => void;
}

const InsuranceForm = ({ cart, onAccept }: Props) => {
  const t = useTranslations();
  const { save } = useBookingCart();
  const isSaving = useIsBusy();
  const dispatch = useDispatch<AppDispatch>();
  const offers = useSelector(({ booking }: RootState) => booking.ancillaries);
  const isAnswered = useSelector(
    ({ booking }: RootState) => booking.enableInsuranceAncillarySelect,
  );
  const choice = useInsuranceSelection(getInsuredTravelers(cart, offers), isAnswered);
  const { travelers, decision, setTravelers } = choice;
  const [isEditing, setIsEditing] = useState(false);

  const accept = async () => {
    const changedCart = applyCoversToCart(cart, offers, travelers);
    const savedCart = changedCart === cart ? cart : await save(changedCart);
    if (!savedCart) return;
    trackInsuranceChanges(dispatch, {
      offers,
      before: getInsuredTravelers(cart, offers),
      after: travelers,
    });
    dispatch(setEnableInsuranceAncillarySelect(decision !== undefined));
    onAccept();
  };

  return (
    <View style={styles.body}>
      <View pointerEvents={isSaving ? 'none' : 'auto'} style={styles.options}>
        {isEditing ? (
          <>
            {COVER_GROUP_NAMES.map((group) => (
              <CoverList key={group} {...{ travelers, group }} onChange={setTravelers} />
            ))}
            <Link onPress={() => setIsEditing(false)}>{t('NATIVE_A11Y_BACK')}</Link>
          </>
        ) : (
          <InsuranceOptions
            choice={choice}
            isDomestic={cart.typeFlightMarket === MARKETS.DOMESTIC}
            onEdit={() => setIsEditing(true)}
          />
        )}
      </View>
      <View aria-live="polite">
        <PriceRow
          title={t('NATIVE_BOOKING_CART_TITLE_TOTAL')}
          money={getCoverTotal(travelers)}
          currencyCode={cart.getCurrencyCode() ?? undefined}
          alwaysShowsCents
        />
      </View>
      <ButtonGeneral
        size="big"
        requireInternet
        disabled={isSaving}
        isLoading={isSaving}
        onPress={accept}
      >
        {t('NATIVE_BUTTON_CONTINUE')}
      </ButtonGeneral>
    </View>
  );
};

/**
 * Asks the user on the way to the payment whether the travelers want insurance. Only for the
 * Mexican market.
 */
export const BookingTravelInsurance = (props: Props & { isVisible: boolean }) => {
  const t = useTranslations();
  const isSaving = useIsBusy();
  return (
    <OverlayModalWrapper
      visible={props.isVisible}
      count={2}
      title={t('NATIVE_BOOKING_TRAVELER_INSURANCE_TITLE')}
      onPress={() => void (isSaving || props.onClose())}
    >
      {props.isVisible && <InsuranceForm {...props} />}
    </OverlayModalWrapper>
  );
};

const styles = StyleSheet.create({
  body: { gap: 16, padding: 20, paddingTop: 4 },
  options: { gap: 12 },
});
