import { AppConfig, URLNames } from '#/config/appConfig';
import { recordNonFatalError } from '#/config/recordNonFatalError';
import { openAddress } from '#/platform/open-address';
import { ApiService } from '#/services/ApiService';
import { withQuery } from '#/services/http';
import type { AppThunk } from '#/store/asyncActions';
import { getStorefront, getUserToken } from '#/store/sessionSelectors';

const CAMPAIGN = {
  utm_source: 'app_qv',
  utm_medium: 'profile',
  utm_campaign: 'edit_profile_info',
};

/** Opens the site where members change their data. A code that works once signs them in there: addresses are kept. */
export const openMemberSite = (): AppThunk<Promise<void>> => async (_dispatch, getState) => {
  const state = getState();
  try {
    const code = await ApiService.retrieveSiteCode(getStorefront(state), getUserToken(state));
    const site = `${AppConfig.getURL(URLNames.MEMBER_SITE_URL)}/j_spring_security_check`;
    await openAddress(withQuery(site, { j_ssotoken: code, ...CAMPAIGN }));
  } catch (error) {
    recordNonFatalError('The member site was not opened', error);
  }
};
