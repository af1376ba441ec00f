import { OPERATION_TYPES } from '#/models/cart/operationTypes';
import { now } from '#/platform/clock';
import { lookupTypes } from '#/services/lookupTypes';
import { saveShoppingCart } from '#/store/api/cartActions';
import { retrievePNR } from '#/store/api/lookupActions';
import type { AppStore, RootState } from '#/store/asyncActions';
import { resetCheckIn } from '#/store/cart/checkInActions';
import { setPNR } from '#/store/trips/reservationActions';

import { getDemoBooking } from './demoBookings';

const DEMO_BOOKING = getDemoBooking(now());

interface StatePreloader {
  isReady(state: RootState): boolean;
  preloadData(store: AppStore): unknown;
}

const isInFlow = ({ pnr }: RootState): boolean => pnr.pnr.pnrCode !== '';

/**
 * Puts the store into a named state without opening the screens that lead there. For development
 * only.
 */
export class Preloader {
  static store: AppStore | undefined;

  static preloaders: Readonly<Record<string, StatePreloader | undefined>> = {
    pnrCollection: {
      isReady: ({ pnr }) => !pnr.pnrCollection.isEmpty(),
      preloadData: ({ dispatch }) =>
        dispatch(retrievePNR('us', lookupTypes.TICKET, DEMO_BOOKING, OPERATION_TYPES.CHECKIN)),
    },
    setPnr: {
      isReady: isInFlow,
      preloadData: async ({ dispatch, getState }) => {
        await Preloader.preload('pnrCollection');
        const pnr = getState().pnr.pnrCollection.getPNRByIndex(0);
        if (pnr) dispatch(setPNR(pnr));
      },
    },
    resetCheckIn: {
      isReady: (state) => !isInFlow(state),
      preloadData: ({ dispatch }) => dispatch(resetCheckIn()),
    },
    checkIn: {
      isReady: ({ shoppingCart }) => shoppingCart.cartModel.getNumberOfTravelers() > 0,
      preloadData: async ({ dispatch, getState }) => {
        await Preloader.preload('resetCheckIn');
        await Preloader.preload('setPnr');
        const { language, storefront, pnr } = getState();
        const [cart] = pnr.pnr.carts.getAllCarts();
        await dispatch(
          saveShoppingCart({
            language: language.language,
            storefront: storefront.storefront,
            cart: cart!,
          }),
        );
      },
    },
  };

  static setStore(store: AppStore): void {
    Preloader.store = store;
  }

  static async preload(name: string): Promise<void> {
    const { store } = Preloader;
    if (!store) throw new Error('The Preloader has not a store');
    const preloader = Preloader.preloaders[name];
    if (!preloader) throw new Error(`There is no preloader with name '${name}'`);
    if (preloader.isReady(store.getState())) return;
    await new Promise<void>((resolve) => {
      const unsubscribe = store.subscribe(() => {
        if (!preloader.isReady(store.getState())) return;
        unsubscribe();
        resolve();
      });
      preloader.preloadData(store);
    });
  }
}
