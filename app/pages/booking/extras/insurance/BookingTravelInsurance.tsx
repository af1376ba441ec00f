import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general';
import { Link } from '#/components/controls/link';
import { getCoverTotal } from '#/components/extras/insurance/covers';
import { OverlayModalWrapper } from '#/components/overlays/overlay-modal-wrapper';
import { PriceRow, useBookingCart } from '#/components/step';
import { Strong, Text, useTexts } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import { useIsBusy } from '#/flows/engine/busyScreens';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { MARKETS } from '#/models/cart/markets';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { setEnableInsuranceAncillarySelect } from '#/store/bookingFlowActions';

import { AddInsurance } from './AddInsurance';
import { CoverList } from './CoverList';
import { findCover, getGroupState, GROUPS, listInsured, putCoversInCart } from './insuredPeople';
import { reportInsurance } from './reportInsurance';
import { TravelInsuranceCard } from './TravelInsuranceCard';
import { useInsuranceChoice } from './useInsuranceChoice';

interface Props {
  cart: BookingShoppingCartUIModel;
  onClose: () => void;
  /** The airline has taken the answer. */
  onAccept: () => void;
}

/** What it means to travel without insurance; the middle part is the heart of it. */
const DeclineNotice = () => {
  const t = useTexts();
  const [before, heart, after] = t('NATIVE_BOOKING_TRAVEL_NO_INSURANCE_TITLE').split('|');
  return (
    <Text tone="urgent">
      {before}
      <Strong>{heart}</Strong>
      {after}
    </Text>
  );
};

const Choice = ({ cart, onAccept }: Props) => {
  const t = useTexts();
  const { save } = useBookingCart();
  const isSaving = useIsBusy();
  const dispatch = useDispatch<AppDispatch>();
  const offers = useSelector(({ booking }: RootState) => booking.ancillaries);
  const isAnswered = useSelector(
    ({ booking }: RootState) => booking.enableInsuranceAncillarySelect,
  );
  const { people, answer, answerWith, setPeople } = useInsuranceChoice(
    listInsured(cart, offers),
    isAnswered,
  );
  const [isEditing, setEditing] = useState(false);
  const basic = people[0] && findCover(people[0], 'basic');
  const price = MessageFormat.formatCurrency(basic?.price);
  const isAdded = getGroupState(people, 'basic') === true;
  const addsColor = answer === 'decline' ? 'GREY_LIGHT' : 'QV_LIGHT_BLUE';

  const accept = async () => {
    const changed = putCoversInCart(cart, offers, people);
    const saved = changed === cart ? cart : await save(changed);
    if (!saved) return;
    reportInsurance(dispatch, { offers, before: listInsured(cart, offers), after: people });
    dispatch(setEnableInsuranceAncillarySelect(answer !== undefined));
    onAccept();
  };

  return (
    <View style={styles.body}>
      <View pointerEvents={isSaving ? 'none' : 'auto'} style={styles.choice}>
        {isEditing ? (
          <>
            {GROUPS.map((group) => (
              <CoverList key={group} {...{ people, group }} onChange={setPeople} />
            ))}
            <Link onPress={() => setEditing(false)}>{t('NATIVE_A11Y_BACK')}</Link>
          </>
        ) : (
          <>
            <TravelInsuranceCard
              title={t('NATIVE_BOOKING_TRAVELER_INSURANCE_ADDED')}
              price={`${t('NATIVE_BOOKING_FLIGHT_RESULT_FROM')} ${price} MXN ${t('NATIVE_ANCILLARIES_PER_PAX')}`}
              badge={
                answer === 'decline'
                  ? undefined
                  : {
                      text: t(
                        isAdded
                          ? 'NATIVE_BOOKING_TRAVEL_INSURANCE_ADDED'
                          : 'NATIVE_BOOKING_TRAVEL_INSURANCE_SUGGESTED',
                      ),
                      color: isAdded ? 'QV_GREEN' : 'QV_LIGHT_BLUE',
                    }
              }
              isChosen={answer === 'add'}
              color={isAdded ? 'QV_GREEN' : addsColor}
              onPress={() => answerWith('add')}
            >
              <AddInsurance
                people={people}
                isDomestic={cart.typeFlightMarket === MARKETS.DOMESTIC}
                onChange={setPeople}
                onEdit={() => setEditing(true)}
              />
            </TravelInsuranceCard>
            <TravelInsuranceCard
              title={t('NATIVE_BOOKING_TRAVELER_INSURANCE_NOT_ADDED')}
              price={`${t('NATIVE_BOOKING_TRAVEL_INSURANCE_NO_FROM')} ${price} ${t('NATIVE_BOOKING_TRAVEL_INSURANCE_NO_FROM_NEXT')}`}
              isChosen={answer === 'decline'}
              color={answer === 'decline' ? 'QV_RED' : 'GREY_LIGHT'}
              onPress={() => answerWith('decline')}
            >
              <DeclineNotice />
            </TravelInsuranceCard>
          </>
        )}
      </View>
      <View aria-live="polite">
        <PriceRow
          title={t('NATIVE_BOOKING_CART_TITLE_TOTAL')}
          money={getCoverTotal(people)}
          currencyCode={cart.getCurrencyCode() ?? undefined}
          isSum
        />
      </View>
      <ButtonGeneral
        size="big"
        requireInternet
        disabled={isSaving}
        isLoading={isSaving}
        onPress={accept}
      >
        {t('NATIVE_BUTTON_ACCEPT')}
      </ButtonGeneral>
    </View>
  );
};

/** Asks on the way to the payment whether the travellers of the Mexican market want an insurance. */
export const BookingTravelInsurance = (props: Props & { isVisible: boolean }) => {
  const t = useTexts();
  const isSaving = useIsBusy();
  return (
    <OverlayModalWrapper
      visible={props.isVisible}
      title={t('NATIVE_BOOKING_TRAVELER_INSURANCE_TITLE')}
      // Nobody closes an answer while it is saved.
      onPress={() => void (isSaving || props.onClose())}
    >
      {props.isVisible && <Choice {...props} />}
    </OverlayModalWrapper>
  );
};

const styles = StyleSheet.create({
  body: { gap: 16, padding: 16, paddingTop: 4 },
  choice: { gap: 12 },
});
