import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { PromotionCard } from '#/services/content/campaignPromotions';
import {
  type InteractionStudioEventName,
  InteractionStudioEventNames,
} from '#/services/interactionStudioEvents';
import { addCampaign } from '#/services/website/addCampaign';
import { UrlsManager } from '#/services/website/UrlsManager';
import { retrieveISEvents } from '#/store/api/personalisationActions';
import type { AppThunk } from '#/store/asyncActions';
import { getStorefront } from '#/store/sessionSelectors';
import { TrackingActions } from '#/store/tracking/TrackingActions';

const { CLICK, CLICK_PROMOCION, IMPRESSION, VISTA_PROMOCION } = InteractionStudioEventNames;

/** Tells the campaign, while there is one, what became of its promotions. */
const tellCampaign =
  (action: InteractionStudioEventName, event: string, product: unknown): AppThunk =>
  (dispatch, getState) => {
    const { activeCampaign, control, experienceId } = getState().IS;
    if (!activeCampaign) return;
    const campaignStats = { event, control, experienceId, product };
    void dispatch(retrieveISEvents({ action, campaignStats }));
  };

export const tellImpression = (): AppThunk => (dispatch, getState) =>
  dispatch(
    tellCampaign(
      VISTA_PROMOCION,
      IMPRESSION,
      getState().interactStudioPromotions.CMSPromosMatchedIS,
    ),
  );

const openPage =
  (path: string, componentId: string): AppThunk<Promise<string>> =>
  (_dispatch, getState) => {
    const address = UrlsManager.getInstance().resolveHomePathUrl(path, getStorefront(getState()));
    return NavigationService.push(componentId, {
      screen: ScreenNames.PROMOTIONS_DETAILS,
      passProps: { url: addCampaign(address, 'home_promotion') },
      options: {},
    });
  };

export const openPersonalPromotion =
  (promotion: PromotionCard, componentId: string): AppThunk<Promise<string>> =>
  (dispatch, getState) => {
    const {
      Title: title = '',
      Type: type,
      Image,
      URL: path = '',
      CTA: clickAction,
      iata,
      nid,
    } = promotion;
    dispatch(TrackingActions.trackEventViewPromotion({ key: '0', title, type, clickAction }));
    if (getState().interactStudioPromotions.CMSPromosMatchedIS.length > 0) {
      dispatch(tellCampaign(CLICK_PROMOCION, CLICK, [iata]));
    }
    dispatch(
      TrackingActions.trackEventInteractionStudio({
        id: nid,
        name: title,
        creativeName: Image.src,
        slot: 'HomePromotions',
      }),
    );
    return dispatch(openPage(path, componentId));
  };

export const openPersonalTerms =
  ({ link = '' }: PromotionCard, componentId: string): AppThunk<Promise<string>> =>
  (dispatch) => {
    dispatch(TrackingActions.trackEventTyC());
    return dispatch(openPage(link, componentId));
  };
