import { AncillaryDescriptionUIModel } from '#/models/cart/AncillaryDescriptionUIModel';
import {
  type AncillaryOffer,
  AncillaryOfferCollectionUIModel,
  type AnyOfferRecord,
  BaggageAncillaryOfferUIModel,
} from '#/models/cart/ancillaryOffers';
import { ancillaryTypes } from '#/models/cart/ancillaryTypes';
import type { ProductDescription } from '#/models/cart/AncillaryUIModel';

import { REMOVE_ANCILLARIES } from './actionTypes';
import { ActionTypes } from './asyncActionTypes';
import { type ActionWith, createReducer } from './createReducer';

interface AncillaryState {
  loadingAncillaryCollection: boolean;
  /** True while the offers themselves are loading, whether or not their texts have failed. */
  isWaitingForOffers: boolean;
  loadingAncillaryDiscountsCollection: boolean;
  ancillaryCollection: AncillaryOfferCollectionUIModel;
  /** The cart of the offers that are stored or loading. Prices differ from cart to cart. */
  offersCartId?: string;
  offersLanguage?: string;
  ancillaryDescriptions: Record<string, AncillaryDescriptionUIModel | undefined>;
  ancillaryDiscounts: Record<string, never> | null;
  firstTimeBaggage?: boolean;
  firstTimeExtras?: boolean;
  error?: unknown;
}

type DescriptionsResponse = {
  ancillaries?: { ancillary: ProductDescription & { type: string } }[];
};
type Page = { operation?: string; page?: string; language?: string };
type CartFields = { cartId?: string };

const noOffers = new AncillaryOfferCollectionUIModel();

/**
 * Converts an offer back into the argument of its constructor, to copy it. Bags are in maps and
 * lists of their own.
 */
const toRecord = (offer: AncillaryOffer): AnyOfferRecord =>
  offer instanceof BaggageAncillaryOfferUIModel
    ? {
        offerClass: offer.offerClass,
        extraBags: offer.extraBags.getAllAncillaries(),
        extraBagsLight: offer.extraBagsLight.getAllAncillaries(),
        specialBags: offer.specialBags.getAllAncillaries(),
        adminFee: offer.adminFee.getAllAncillaries(),
        carryOn: offer.carryOn.getAllAncillaries(),
      }
    : { ...offer };

/**
 * Adds the texts to a copy of the offers, because the store still uses the original ones. Without
 * new texts the stored ones are used.
 */
function describeOffers(
  state: AncillaryState,
  offers: AncillaryOfferCollectionUIModel,
  response: DescriptionsResponse | undefined,
  { operation, page, language }: Page,
): AncillaryState {
  const descriptions: AncillaryState['ancillaryDescriptions'] = response
    ? Object.fromEntries(
        (response.ancillaries ?? []).map(({ ancillary }) => [
          ancillary.type,
          new AncillaryDescriptionUIModel(ancillary),
        ]),
      )
    : state.ancillaryDescriptions;
  const described = new AncillaryOfferCollectionUIModel(offers.getAllAncillaries().map(toRecord));
  for (const { ancillary } of described.getNonBaggageAncillaries()) {
    const description = descriptions[ancillary.type ?? ''];
    if (description) ancillary.addCMSDescriptions(description);
  }
  const bagDescription = descriptions[ancillaryTypes.MSB];
  if (bagDescription) {
    for (const bag of Object.values(described.getExtraBaggageAncillaries())) {
      bag.addCMSDescriptions(bagDescription);
    }
  }
  return {
    ...state,
    loadingAncillaryCollection: false,
    isWaitingForOffers: false,
    ancillaryCollection: described,
    ancillaryDescriptions: descriptions,
    offersLanguage: response ? language : state.offersLanguage,
    ...(response &&
      operation === 'MANAGE' &&
      page && { [page === 'extras' ? 'firstTimeExtras' : 'firstTimeBaggage']: false }),
  };
}

const offers = ActionTypes.RETRIEVE_ANCILLARIES;
const offersWithoutTexts = ActionTypes.RETRIEVE_ANCILLARIES_API;
const texts = ActionTypes.RETRIEVE_ANCILLARIES_CMS;
const discounts = ActionTypes.RETRIEVE_ANCILLARIES_CMS_DISCOUNT;

export default createReducer<AncillaryState>()(
  {
    loadingAncillaryCollection: false,
    isWaitingForOffers: false,
    loadingAncillaryDiscountsCollection: false,
    ancillaryCollection: noOffers,
    ancillaryDescriptions: {},
    ancillaryDiscounts: {},
  },
  {
    [offers.START]: (state, { cartId }: ActionWith<CartFields>) => ({
      ...state,
      loadingAncillaryCollection: true,
      isWaitingForOffers: true,
      ancillaryCollection: noOffers,
      offersCartId: cartId,
    }),
    [offers.SUCCESS]: (
      state,
      action: ActionWith<
        Page &
          CartFields & {
            results: [
              { result: AncillaryOfferCollectionUIModel },
              { result?: DescriptionsResponse } | undefined,
            ];
          }
      >,
    ) =>
      action.cartId === state.offersCartId
        ? describeOffers(state, action.results[0].result, action.results[1]?.result, action)
        : state,
    [offers.FAIL]: (state, { cartId }: ActionWith<CartFields>) =>
      cartId === state.offersCartId
        ? {
            ...state,
            loadingAncillaryCollection: false,
            isWaitingForOffers: false,
            ancillaryCollection: noOffers,
          }
        : state,
    [offersWithoutTexts.START]: (state, { cartId }: ActionWith<CartFields>) => ({
      ...state,
      ancillaryCollection: noOffers,
      offersCartId: cartId,
      offersLanguage: undefined,
    }),
    [offersWithoutTexts.SUCCESS]: (
      state,
      { result, cartId }: ActionWith<CartFields & { result: AncillaryOfferCollectionUIModel }>,
    ) => (cartId === state.offersCartId ? { ...state, ancillaryCollection: result } : state),
    [REMOVE_ANCILLARIES]: (state) => ({
      ...state,
      loadingAncillaryCollection: false,
      isWaitingForOffers: false,
      ancillaryCollection: noOffers,
      firstTimeBaggage: true,
      firstTimeExtras: true,
    }),

    [texts.START]: (state) => ({
      ...state,
      loadingAncillaryCollection: true,
      error: {},
      ancillaryDescriptions: {},
    }),
    [texts.SUCCESS]: (state, action: ActionWith<Page & { result?: DescriptionsResponse }>) =>
      describeOffers(state, state.ancillaryCollection, action.result, action),
    [texts.FAIL]: (state, { error }: ActionWith<{ error?: unknown }>) => ({
      ...state,
      loadingAncillaryCollection: state.isWaitingForOffers,
      error,
      ancillaryDiscounts: {},
    }),

    [discounts.START]: (state) => ({
      ...state,
      loadingAncillaryDiscountsCollection: true,
      error: {},
      ancillaryDiscounts: {},
    }),
    [discounts.SUCCESS]: (state) => ({
      ...state,
      loadingAncillaryDiscountsCollection: false,
      error: {},
      ancillaryDiscounts: null,
    }),
    [discounts.FAIL]: (state, { error }: ActionWith<{ error?: unknown }>) => ({
      ...state,
      loadingAncillaryDiscountsCollection: false,
      error,
      ancillaryDiscounts: {},
    }),
  },
);
