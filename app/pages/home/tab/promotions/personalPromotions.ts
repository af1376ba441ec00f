import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { PromotionCard } from '#/services/content/campaignPromotions';
import {
  type InteractionStudioEventName,
  InteractionStudioEventNames,
} from '#/services/interactionStudioEvents';
import { addCampaign } from '#/services/website/addCampaign';
import { UrlsManager } from '#/services/website/UrlsManager';
import { retrieveISEvents } from '#/store/api/personalizationActions';
import type { AppThunk } from '#/store/asyncActions';
import { getStorefront } from '#/store/sessionSelectors';
import { TrackingActions } from '#/store/tracking/TrackingActions';

const { CLICK, CLICK_PROMOCION, IMPRESSION, VISTA_PROMOCION } = InteractionStudioEventNames;

const trackCampaignEvent =
  (action: InteractionStudioEventName, event: string, product: unknown): AppThunk =>
  (dispatch, getState) => {
    const { activeCampaign, control, experienceId } = getState().IS;
    if (!activeCampaign) return;
    const campaignStats = { event, control, experienceId, product };
    void dispatch(retrieveISEvents({ action, campaignStats }));
  };

export const trackPersonalImpression = (): AppThunk => (dispatch, getState) =>
  dispatch(
    trackCampaignEvent(
      VISTA_PROMOCION,
      IMPRESSION,
      getState().interactStudioPromotions.CMSPromosMatchedIS,
    ),
  );

const openPromotionPage =
  (path: string, componentId: string): AppThunk<Promise<string>> =>
  (_dispatch, getState) => {
    const url = UrlsManager.getInstance().resolveHomePathUrl(path, getStorefront(getState()));
    return NavigationService.push(componentId, {
      screen: ScreenNames.PROMOTIONS_DETAILS,
      passProps: { url: addCampaign(url, 'home_promotion') },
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
      dispatch(trackCampaignEvent(CLICK_PROMOCION, CLICK, [iata]));
    }
    dispatch(
      TrackingActions.trackEventInteractionStudio({
        id: nid,
        name: title,
        creativeName: Image.src,
        slot: 'HomePromotions',
      }),
    );
    return dispatch(openPromotionPage(path, componentId));
  };

export const openPersonalTerms =
  ({ link = '' }: PromotionCard, componentId: string): AppThunk<Promise<string>> =>
  (dispatch) => {
    dispatch(TrackingActions.trackEventTyC());
    return dispatch(openPromotionPage(link, componentId));
  };
