import { AppConfig, URLNames } from '#/config/appConfig';
import { openFetchedUrl } from '#/platform/open-url';
import { ApiService } from '#/services/ApiService';
import { withQuery } from '#/services/http';
import { type AppThunk, createAsyncActionType, type RootState } from '#/store/asyncActions';
import { getLanguage, getStorefront, getUserToken } from '#/store/sessionSelectors';

const OPEN_MEMBER_SITE = createAsyncActionType('OPEN_MEMBER_SITE');

const CAMPAIGN = {
  utm_source: 'app_qv',
  utm_medium: 'profile',
  utm_campaign: 'edit_profile_info',
};

/**
 * Signs the member in with a code that works only once, because browsers store URLs in their
 * history.
 */
const fetchMemberSiteUrl = async (state: RootState): Promise<string> => {
  const code = await ApiService.retrieveSiteCode(getStorefront(state), getUserToken(state));
  const site = `${AppConfig.getURL(URLNames.MEMBER_SITE_URL)}/j_spring_security_check`;
  return withQuery(site, {
    j_ssotoken: code,
    ...CAMPAIGN,
    language: getLanguage(state),
  });
};

export const openMemberSite = (): AppThunk<Promise<unknown>> => (dispatch) =>
  dispatch({
    type: OPEN_MEMBER_SITE,
    getPromise: async (state) => ({ isOpen: await openFetchedUrl(fetchMemberSiteUrl(state)) }),
  });
