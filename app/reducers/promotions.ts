import { PROMOTIONS_SECCTIONS } from '#/services/promotionTables';

import { type RequestedMarket, isSameMarket, pickMarket } from './requestedMarket';
import { ActionTypes } from './asyncActionTypes';
import { type ActionWith, createReducer } from './createReducer';
import type { ContentRecord } from '#/services/content/contentRecord';

/** Marks where the personalized promotions are inserted. Every section contains it. */
const PERSONALIZED_PROMOTIONS = 'promotion-flights-is';

/** The layout of a promotion is in `type` or `Type`. */
export type Promotion = ContentRecord & { type?: string; Type?: string };

interface PromotionsState extends RequestedMarket {
  loading: boolean;
  homePromotions: Promotion[];
  sliderPromotions: Promotion[];
  listPromotions: Promotion[];
  loyalty: Promotion[];
  requestSuccessful: boolean;
  /**
   * Index at which Home shows the personalized promotions: -1 if it does not, null without
   * promotions for Home.
   */
  indexInteractStudioPromotions: number | null;
}

type PromotionEntry = { promo?: Promotion };
type QueueResult = { type: string; result?: { promos?: PromotionEntry[] } };

function pickByLayout(entries: (PromotionEntry | null)[], layouts: readonly string[]): Promotion[] {
  return entries.flatMap((entry) => {
    const promo = entry?.promo;
    if (!promo) return [];
    const layout = promo.type || promo.Type || '';
    const isInSection = layouts.includes(layout) || promo.type === PERSONALIZED_PROMOTIONS;
    return isInSection ? [{ ...promo }] : [];
  });
}

/**
 * A section whose request failed keeps its promotions. `requestSuccessful` is then false, so that
 * all of them are requested again.
 */
function applyResults(state: PromotionsState, results: QueueResult[]): PromotionsState {
  const find = (type: string) => results.find((entry) => entry.type === type);
  const home = find(ActionTypes.RETRIEVE_HOME_PROMOTIONS.SUCCESS);
  const list = find(ActionTypes.RETRIEVE_LIST_PROMOTIONS.SUCCESS);
  const loyalty = find(ActionTypes.RETRIEVE_LOYALTY_CARDS.SUCCESS);
  const next = { ...state, loading: false, requestSuccessful: !!(home && list && loyalty) };
  if (list) {
    const entries = list.result?.promos ?? [];
    next.sliderPromotions = pickByLayout(entries, PROMOTIONS_SECCTIONS.SLIDER);
    next.listPromotions = pickByLayout(entries, PROMOTIONS_SECCTIONS.LIST);
  }
  if (home) {
    const entries = home.result?.promos ?? [];
    next.homePromotions = pickByLayout(entries, PROMOTIONS_SECCTIONS.HOME);
    next.indexInteractStudioPromotions = entries.length
      ? next.homePromotions.findIndex(({ type }) => type === PERSONALIZED_PROMOTIONS)
      : null;
  }
  if (loyalty)
    next.loyalty = pickByLayout(loyalty.result?.promos ?? [], PROMOTIONS_SECCTIONS.LOYALTY);
  return next;
}

const { START, SUCCESS, FAIL } = ActionTypes.RETRIEVE_PROMOTIONS;

const initialState: PromotionsState = {
  loading: false,
  homePromotions: [],
  sliderPromotions: [],
  listPromotions: [],
  loyalty: [],
  requestSuccessful: false,
  indexInteractStudioPromotions: null,
};

export default createReducer<PromotionsState>()(initialState, {
  // Removes the promotions of another market at once, because they are not sold in this one.
  [START]: (state, request: ActionWith<RequestedMarket>) => ({
    ...(isSameMarket(request, state) ? state : initialState),
    ...pickMarket(request),
    loading: true,
  }),
  [SUCCESS]: (
    state,
    { results, ...request }: ActionWith<RequestedMarket & { results: QueueResult[] }>,
  ) => (isSameMarket(request, state) ? applyResults(state, results) : state),
  [FAIL]: (state, request: ActionWith<RequestedMarket>) =>
    isSameMarket(request, state) ? { ...state, loading: false, requestSuccessful: false } : state,
});
