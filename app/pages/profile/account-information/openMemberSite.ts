import { AppConfig, URLNames } from '#/config/appConfig';
import { openAddress } from '#/platform/open-address';
import { ApiService } from '#/services/ApiService';
import { withQuery } from '#/services/http';
import { type AppThunk, createAsyncActionType } from '#/store/asyncActions';
import { getStorefront, getUserToken } from '#/store/sessionSelectors';

const OPEN_MEMBER_SITE = createAsyncActionType('OPEN_MEMBER_SITE');

const CAMPAIGN = {
  utm_source: 'app_qv',
  utm_medium: 'profile',
  utm_campaign: 'edit_profile_info',
};

/** Opens the site where members change their data. A code that works once signs them in there: addresses are kept. */
export const openMemberSite = (): AppThunk<Promise<unknown>> => (dispatch) =>
  dispatch({
    type: OPEN_MEMBER_SITE,
    getPromise: async (state) => {
      const code = await ApiService.retrieveSiteCode(getStorefront(state), getUserToken(state));
      const site = `${AppConfig.getURL(URLNames.MEMBER_SITE_URL)}/j_spring_security_check`;
      return { isOpen: await openAddress(withQuery(site, { j_ssotoken: code, ...CAMPAIGN })) };
    },
  });
