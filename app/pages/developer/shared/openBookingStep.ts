import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import bookingFlow from '#/flows/bookingFlow';
import type { BookingPurchase } from '#/models/booking/PurchaseOrderTransformer';
import { getTravelersCode } from '#/models/booking/searchCodes';
import { type AppThunk, isFailure } from '#/store/asyncActions';
import { setAcceptedTUACharge } from '#/store/bookingFlowActions';

import {
  type SampleBookingOptions,
  createCartWithFlights,
  payBooking,
  prepareBooking,
  defaultBookingOptions,
} from './prepareBooking';

/** Each step with what has to be done before it. */
const preparations = {
  BOOKING_FLIGHT_SEARCH_RESULT: createCartWithFlights,
  BOOKING_PASSENGER_SELECTION: createCartWithFlights,
  BOOKING_SEAT_SELECTION: prepareBooking,
  BOOKING_ANCILLARIES: prepareBooking,
  BOOKING_PAYMENT: prepareBooking,
  BOOKING_CONFIRMATION: payBooking,
} satisfies Partial<
  Record<keyof typeof ScreenNames, (wish: SampleBookingOptions) => AppThunk<Promise<unknown>>>
>;

export type BookingStep = keyof typeof preparations;
export const bookingSteps = Object.keys(preparations) as BookingStep[];

export const isBookingStep = (screen: string): screen is BookingStep => screen in preparations;

export const toStepProps = (wish: SampleBookingOptions) => ({
  flowObject: bookingFlow,
  travelers: getTravelersCode(wish.passengers),
  legToSelect: 0,
  isModal: true,
});

/** Opens a step of a new booking with a cart that is ready for it. */
export const openBookingStep =
  (screen: BookingStep, wish = defaultBookingOptions): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const answer = await dispatch(preparations[screen](wish));
    if (isFailure(answer)) return;
    // The step of the travellers has asked for it.
    dispatch(setAcceptedTUACharge(true));
    // Only what was paid has a code.
    const { pnr: pnrCode = '' } = answer as Partial<BookingPurchase>;
    await NavigationService.showModal({
      screen: ScreenNames[screen],
      passProps: { ...toStepProps(wish), pnrCode },
    });
  };
