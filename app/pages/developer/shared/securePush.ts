import { NavigationService } from '#/config/NavigationService';
import { BaseModel } from '#/models/base/BaseModel';
import { AncillaryOfferCollectionTransformer } from '#/models/booking/ancillaryOfferTransformers';
import { PurchaseOrderTransformer } from '#/models/booking/PurchaseOrderTransformer';
import { ActionTypes, type AppThunk, isFailure } from '#/store/asyncActions';
import type { Order } from '#/reducers/orders';
import type { ListedPage } from '#/store/pageActions';

import { toStepProps } from './openBookingStep';
import { createCartWithFlights, defaultBookingOptions } from './prepareBooking';
import ancillaryOffers from './samples/ancillaryOffers.json';
import purchaseOrder from './samples/purchaseOrder.json';

const order: Order = {
  cartId: 'sample',
  flow: 'BOOKING',
  subject: 'sample',
  pnrCode: purchaseOrder.pnr,
  lastName: 'Rivera',
  email: 'ana.rivera@example.com',
  isPayment: true,
  sentAt: 0,
};

/** Shows a booking that was never made, also without an airline. */
const applySampleOrder = (): AppThunk<boolean> => (dispatch) => {
  dispatch({ type: ActionTypes.SUBMIT_BOOKING_PAYMENT.START, order });
  dispatch({
    type: ActionTypes.SUBMIT_BOOKING_PAYMENT.SUCCESS,
    order,
    result: PurchaseOrderTransformer.fromAPIModel(new BaseModel(purchaseOrder)),
  });
  const result = AncillaryOfferCollectionTransformer.fromAPIModel(new BaseModel(ancillaryOffers));
  if (result)
    dispatch({
      type: ActionTypes.RETRIEVE_BOOKING_ANCILLARIES.SUCCESS,
      results: [{ result }, undefined],
    });
  return true;
};

const findFlights = (): AppThunk<Promise<boolean>> => async (dispatch) =>
  !isFailure(await dispatch(createCartWithFlights(defaultBookingOptions)));

/** What a screen needs in the store before it can be shown. */
const preparations: Readonly<Record<string, (() => AppThunk<unknown>) | undefined>> = {
  BOOK_A_FLIGHT_RESULTS: findFlights,
  BOOKING_CONFIRMATION: applySampleOrder,
};

/** Whether a screen is filled in before it opens. */
export const hasPreparation = (screen: string): boolean => Object.hasOwn(preparations, screen);

/** Opens a screen once the store has what it shows, or says why not. */
export const securePush =
  (componentId: string, page: ListedPage): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const prepare = preparations[page.screen];
    const answer = prepare ? await dispatch(prepare()) : true;
    const passProps = { ...toStepProps(defaultBookingOptions), pnrCode: order.pnrCode };
    const opened = prepare ? { ...page, passProps } : page;
    if (answer) await NavigationService.push(componentId, opened as ListedPage);
    else console.warn('validation failed: ', answer);
  };
