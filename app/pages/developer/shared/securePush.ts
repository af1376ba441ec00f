import { NavigationService } from '#/config/NavigationService';
import { BaseModel } from '#/models/base/BaseModel';
import { AncillaryOfferCollectionTransformer } from '#/models/booking/ancillaryOfferTransformers';
import { PurchaseOrderTransformer } from '#/models/booking/PurchaseOrderTransformer';
import { ActionTypes, type AppThunk, isFailure } from '#/store/asyncActions';
import type { Order } from '#/models/purchases/order';
import type { ListedPage } from '#/reducers/kx/kx';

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

/** Stores a booking that was never made, so that its confirmation opens without a server. */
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

const preparations: Readonly<Record<string, (() => AppThunk<unknown>) | undefined>> = {
  BOOK_A_FLIGHT_RESULTS: findFlights,
  BOOKING_CONFIRMATION: applySampleOrder,
};

export const hasPreparation = (screen: string): boolean => Object.hasOwn(preparations, screen);

export const securePush =
  (componentId: string, page: ListedPage): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const prepare = preparations[page.screen];
    const result = prepare ? await dispatch(prepare()) : true;
    const passProps = { ...toStepProps(defaultBookingOptions), pnrCode: order.pnrCode };
    const preparedPage = prepare ? { ...page, passProps } : page;
    if (result) await NavigationService.push(componentId, preparedPage as ListedPage);
    else console.warn('validation failed: ', result);
  };
