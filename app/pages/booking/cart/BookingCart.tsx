import { useSelector } from 'react-redux';

import { Page } from '#/components/page/Page';
import type { BookingStepNumber } from '#/components/step';
import { useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { createTopBar } from '#/config/createTopBar';
import type { PropsOf } from '#/config/ScreenProps';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { findEmptySlot } from '#/models/booking/travelerSlots';
import type { RootState } from '#/store/asyncActions';
import { getBookingTotal } from '#/store/booking/bookingSelectors';
import { getTravelerSlots } from '#/store/booking/bookingTravelers';

import { CartFooter } from './CartFooter';
import { CartSection } from './CartSection';
import { ExtrasSection } from './ExtrasSection';
import { FlightsSection } from '../shared/purchase/FlightsSection';
import { PriceSection } from './PriceSection';
import { SearchSection } from './SearchSection';
import { SeatsSection } from '../shared/purchase/SeatsSection';
import { TravelersSection } from './TravelersSection';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    BOOKING_BOOKING_CART: {
      currentBookingFlowIndex: BookingStepNumber;
      goBack: (place: number) => void;
    };
  }
}

type Props = PropsOf<'BOOKING_BOOKING_CART'>;

const Sections = ({ cart, ...screenProps }: Props & { cart: BookingShoppingCartUIModel }) => {
  const { currentBookingFlowIndex: currentStep } = screenProps;
  const t = useTranslations();
  const total = useSelector(getBookingTotal);
  const goBack = async (stepNumber: number) => {
    await NavigationService.dismissModal(screenProps.componentId);
    screenProps.goBack(stepNumber);
  };
  const getEditHandler = (stepNumber: number) =>
    stepNumber < currentStep ? () => goBack(stepNumber) : undefined;
  const fareChoices = cart.fareChoices?.collection.toArray() ?? [];
  const hasSeatsAndExtras = currentStep > 4;
  const hasAllTravelers = findEmptySlot(useSelector(getTravelerSlots)) < 0;
  return (
    <>
      <CartSection
        stepNumber={1}
        title={t('NATIVE_BOOKING_CART_STEP_TITLE_SEARCH')}
        onEdit={getEditHandler(1)}
      >
        <SearchSection cart={cart} />
      </CartSection>
      <CartSection
        stepNumber={2}
        title={t('NATIVE_BOOKING_CART_STEP_TITLE_FLIGHTS')}
        onEdit={getEditHandler(2)}
      >
        <FlightsSection cart={cart} />
      </CartSection>
      <CartSection
        stepNumber={3}
        title={t('NATIVE_BOOKING_CART_STEP_TITLE_PASSENGERS')}
        onEdit={getEditHandler(3)}
      >
        <TravelersSection cart={cart} />
      </CartSection>
      <CartSection
        stepNumber={4}
        title={t('NATIVE_BOOKING_CART_STEP_TITLE_SEATS')}
        onEdit={getEditHandler(4)}
      >
        {hasSeatsAndExtras && <SeatsSection cart={cart} />}
      </CartSection>
      <CartSection
        stepNumber={5}
        title={t('NATIVE_BOOKING_CART_STEP_TITLE_EXTRA')}
        onEdit={getEditHandler(5)}
      >
        {hasSeatsAndExtras && <ExtrasSection cart={cart} />}
      </CartSection>
      <CartSection
        stepNumber={6}
        title={t('NATIVE_BOOKING_CART_STEP_TITLE_FINISH')}
        note={cart.hasTUACharge ? t('NATIVE_BOOKING_CART_STEP_TITLE_DESCRIPTION') : undefined}
      >
        {fareChoices.length > 0 && (
          <PriceSection
            choices={fareChoices}
            total={total.money}
            canLockFare={currentStep > 3 || (currentStep === 3 && hasAllTravelers)}
            onFareLockChange={() => goBack(3)}
          />
        )}
      </CartSection>
    </>
  );
};

const BookingCart = (props: Props) => {
  const cart = useSelector(({ booking }: RootState) => booking.bookingShoppingCart);
  const close = () => NavigationService.dismissModal(props.componentId);
  return (
    <Page footer={<CartFooter cart={cart} onPress={close} />}>
      {cart && <Sections {...props} cart={cart} />}
    </Page>
  );
};

BookingCart.navigatorOptions = createTopBar({
  title: 'NATIVE_BOOKING_CART_PAGE_TITLE',
  showClose: true,
});

export default BookingCart;
