import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import bookingFlow from '#/flows/bookingFlow';
import type { BookingPurchase } from '#/models/booking/PurchaseOrderTransformer';
import { getTravelersCode } from '#/models/booking/searchCodes';
import { type AppThunk, isFailure } from '#/store/asyncActions';
import { setAcceptedTUACharge } from '#/store/booking/bookingFlowActions';

import {
  type SampleBookingOptions,
  createCartWithFlights,
  payBooking,
  prepareBooking,
  defaultBookingOptions,
} from './prepareBooking';

const preparations = {
  BOOKING_FLIGHT_SEARCH_RESULT: createCartWithFlights,
  BOOKING_PASSENGER_SELECTION: createCartWithFlights,
  BOOKING_SEAT_SELECTION: prepareBooking,
  BOOKING_ANCILLARIES: prepareBooking,
  BOOKING_PAYMENT: prepareBooking,
  BOOKING_CONFIRMATION: payBooking,
} satisfies Partial<
  Record<keyof typeof ScreenNames, (options: SampleBookingOptions) => AppThunk<Promise<unknown>>>
>;

export type BookingStep = keyof typeof preparations;
export const bookingSteps = Object.keys(preparations) as BookingStep[];

export const isBookingStep = (screen: string): screen is BookingStep => screen in preparations;

export const toStepProps = (options: SampleBookingOptions) => ({
  flowObject: bookingFlow,
  travelers: getTravelersCode(options.passengers),
  legToSelect: 0,
  isModal: true,
});

export const openBookingStep =
  (screen: BookingStep, options = defaultBookingOptions): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const result = await dispatch(preparations[screen](options));
    if (isFailure(result)) return;
    // The passengers step would already have asked for this.
    dispatch(setAcceptedTUACharge(true));
    // Only a paid booking has a reservation code.
    const { pnr: pnrCode = '' } = result as Partial<BookingPurchase>;
    await NavigationService.showModal({
      screen: ScreenNames[screen],
      passProps: { ...toStepProps(options), pnrCode },
    });
  };
