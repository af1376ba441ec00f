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
import { getBookingTotal } from '#/store/bookingSelectors';
import { getTravelerSlots } from '#/store/bookingTravelers';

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
      /** The step that opened the cart. */
      currentBookingFlowIndex: BookingStepNumber;
      /** Leads back to an earlier step. */
      goBack: (place: number) => void;
    };
  }
}

type Props = PropsOf<'BOOKING_BOOKING_CART'>;

const Sections = ({ cart, ...opened }: Props & { cart: BookingShoppingCartUIModel }) => {
  const { currentBookingFlowIndex: current } = opened;
  const t = useTranslations();
  const total = useSelector(getBookingTotal);
  const goBack = async (place: number) => {
    await NavigationService.dismissModal(opened.componentId);
    opened.goBack(place);
  };
  /** Nothing changes a step that is yet to come. */
  const edit = (place: number) => (place < current ? () => goBack(place) : undefined);
  const choices = cart.fareChoices?.collection.toArray() ?? [];
  // Seats and extras are chosen by then.
  const isFilled = current > 4;
  const isFull = findEmptySlot(useSelector(getTravelerSlots)) < 0;
  return (
    <>
      <CartSection
        stepNumber={1}
        title={t('NATIVE_BOOKING_CART_STEP_TITLE_SEARCH')}
        onEdit={edit(1)}
      >
        <SearchSection cart={cart} />
      </CartSection>
      <CartSection
        stepNumber={2}
        title={t('NATIVE_BOOKING_CART_STEP_TITLE_FLIGHTS')}
        onEdit={edit(2)}
      >
        <FlightsSection cart={cart} />
      </CartSection>
      <CartSection
        stepNumber={3}
        title={t('NATIVE_BOOKING_CART_STEP_TITLE_PASSENGERS')}
        onEdit={edit(3)}
      >
        <TravelersSection cart={cart} />
      </CartSection>
      <CartSection
        stepNumber={4}
        title={t('NATIVE_BOOKING_CART_STEP_TITLE_SEATS')}
        onEdit={edit(4)}
      >
        {isFilled && <SeatsSection cart={cart} />}
      </CartSection>
      <CartSection
        stepNumber={5}
        title={t('NATIVE_BOOKING_CART_STEP_TITLE_EXTRA')}
        onEdit={edit(5)}
      >
        {isFilled && <ExtrasSection cart={cart} />}
      </CartSection>
      <CartSection
        stepNumber={6}
        title={t('NATIVE_BOOKING_CART_STEP_TITLE_FINISH')}
        note={cart.hasTUACharge ? t('NATIVE_BOOKING_CART_STEP_TITLE_DESCRIPTION') : undefined}
      >
        {choices.length > 0 && (
          <PriceSection
            choices={choices}
            total={total.money}
            canLockFare={current > 3 || (current === 3 && isFull)}
            onFareLockChange={() => goBack(3)}
          />
        )}
      </CartSection>
    </>
  );
};

/** All that is in the cart of the new booking, with the ways to change it. */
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
