import { CmsService, type PromotionQueue, type StorefrontState } from '#/services/CmsService';
import { actionableCodes, getIncidentFromAPI } from '#/services/incidents';
import { PROMOTIONS_QUEUE_IDS, PROMOTIONS_SECCTIONS } from '#/services/promotionTables';
import {
  ActionTypes,
  type AppDispatch,
  type AppThunk,
  type AsyncActionType,
  Failure,
  isFailure,
} from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

const PROMOTIONS_FAILURE = {
  errorCode: '27331202',
  isFatal: false,
  errorActionable: actionableCodes.CONTINUE,
  errorMsg: 'Error por desconexión o falla con la app de Norvane',
  channel: 'App',
  flow: 'General',
  event: 'Continue',
  errorType: 'Error',
  section: 'Home',
  reason: 'Error',
};

const CAMPAIGN_FAILURE = {
  errorCode: '27331201',
  isFatal: false,
  errorActionable: actionableCodes.CONTINUE,
  errorMsg: 'Error por desconexión o falla con Interaction Studio',
};

const UPDATE_TEXTS_FAILURE = {
  errorCode: '27320901',
  isFatal: false,
  errorActionable: '',
  errorMsg: '',
  channel: 'App',
  flow: 'Global',
  event: 'Continue',
  typeError: 'Error',
  source: 'Servicio CMS',
  description:
    'No responde el servicio de CMS por lo que no se visualiza el baner de actualización de versión',
};

/**
 * Tracks content that could not be loaded. The user sees no error, because the app keeps the
 * previous content.
 */
function fail(
  dispatch: AppDispatch,
  type: AsyncActionType,
  record: Record<string, unknown> & { errorCode: string; errorMsg: string },
  requestFields: object = {},
): Failure {
  dispatch(TrackingActions.trackEventCMSError(record));
  dispatch({ ...requestFields, type: type.FAIL });
  const { errorCode: code, errorMsg: msg } = record;
  return new Failure(getIncidentFromAPI({ code, msg }, type.START));
}

const QUEUES = [
  {
    type: ActionTypes.RETRIEVE_HOME_PROMOTIONS,
    ids: PROMOTIONS_QUEUE_IDS.HOME,
    source: 'Home Promotions',
  },
  {
    type: ActionTypes.RETRIEVE_LOYALTY_CARDS,
    ids: PROMOTIONS_QUEUE_IDS.LOYALTY,
    source: 'Loyalty Cards',
  },
  {
    type: ActionTypes.RETRIEVE_LIST_PROMOTIONS,
    ids: PROMOTIONS_QUEUE_IDS.PROMOTIONS,
    source: 'List Promotions',
  },
];

interface QueueResult {
  type: string;
  result: PromotionQueue | [];
}

/** Fetches the second queue if the first one is empty or unknown. */
async function fetchQueue([id, fallbackId]: [number | string, number], language: string) {
  const response = await CmsService.getAppPromotions(id, language);
  const isEmpty = !response.error_ && !(response.items as PromotionQueue).promos?.length;
  return isEmpty && id !== fallbackId
    ? CmsService.getAppPromotions(fallbackId, language)
    : response;
}

const LIST_LAYOUTS = [...PROMOTIONS_SECCTIONS.SLIDER, ...PROMOTIONS_SECCTIONS.LIST];

/**
 * Replaces the list of "mx" with the promotions for the list that a market's home queue has. If that
 * queue has failed, the previous list stays.
 */
function applyMarketList(results: QueueResult[]): QueueResult[] {
  const type = ActionTypes.RETRIEVE_LIST_PROMOTIONS.SUCCESS;
  const others = results.filter((result) => result.type !== type);
  const home = results.find(
    (result) => result.type === ActionTypes.RETRIEVE_HOME_PROMOTIONS.SUCCESS,
  );
  if (!home) return others;
  const promos = (home.result as PromotionQueue).promos?.filter((entry) =>
    LIST_LAYOUTS.includes(entry?.promo?.type || entry?.promo?.Type || ''),
  );
  return promos?.length ? [...others, { type, result: { promos } }] : results;
}

/**
 * Fetches the three queues of promotions. SUCCESS contains those that were loaded; the others keep
 * their previous content. Resolves with a `Failure` if none was loaded.
 */
export const retrievePromotions =
  (storefront: string, language: string): AppThunk<Promise<QueueResult[] | Failure>> =>
  async (dispatch, getState) => {
    const { START, SUCCESS, FAIL } = ActionTypes.RETRIEVE_PROMOTIONS;
    dispatch({ type: START, storefront, language });
    const storefrontData = getState().storefront.storefrontConfig[storefront]?.[language];

    const responses = await Promise.all(
      QUEUES.map(async ({ type, ids, source }): Promise<QueueResult | Failure> => {
        const knownId = ids[storefront] ?? ids.mx!;
        const isOwnHome = ids === PROMOTIONS_QUEUE_IDS.HOME && !ids[storefront];
        const queueId = (isOwnHome && storefrontData?.promoQueueId) || knownId;
        const { items, error_ } = await fetchQueue([queueId, knownId], language);
        if (error_) return fail(dispatch, type, { ...PROMOTIONS_FAILURE, source });
        return { type: type.SUCCESS, result: items };
      }),
    );
    const loaded = responses.filter((response): response is QueueResult => !isFailure(response));
    const results = PROMOTIONS_QUEUE_IDS.PROMOTIONS[storefront] ? loaded : applyMarketList(loaded);
    const [firstResponse] = responses;
    if (results.length === 0 && isFailure(firstResponse)) {
      dispatch({ type: FAIL, storefront, language, incident: firstResponse.incident });
      return firstResponse;
    }
    dispatch({ type: SUCCESS, storefront, language, results });
    return results;
  };

export const retrieveUpdateVersionsAppModalInfo =
  (language: string, storefront: StorefrontState): AppThunk<Promise<unknown>> =>
  async (dispatch) => {
    const type = ActionTypes.RETRIEVE_UPDATE_VERSIONS_APP_MODAL_INFO;
    dispatch({ type: type.START, storefront });
    const response = await CmsService.getUpdateVersionsAppModalInfo(language, storefront);
    if (!response || response.error) return fail(dispatch, type, UPDATE_TEXTS_FAILURE);
    dispatch({ type: type.SUCCESS, results: response.result });
    return response.result;
  };

export const retrieveInteractStudioPromotions =
  (language: string, storefront: StorefrontState): AppThunk<Promise<unknown>> =>
  async (dispatch, getState) => {
    const type = ActionTypes.RETRIEVE_PROMOTIONS_INTERACT_STUDIO;
    const requestFields = { storefront: storefront.storefront, language };
    dispatch({ type: type.START, ...requestFields });
    const { destinations, control, promotionAttributes } = getState().IS;
    const { items, CMSPromosMatchedIS, error } = await CmsService.getInteractStudioPromotions(
      language,
      storefront,
      destinations,
      control,
      promotionAttributes,
    );
    if (error) return fail(dispatch, type, CAMPAIGN_FAILURE, requestFields);
    dispatch({ type: type.SUCCESS, ...requestFields, results: items, CMSPromosMatchedIS });
    return items;
  };
