import { useDispatch } from 'react-redux';

import Link from '#/components/controls/link/Link';
import { useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { getCMSUrl } from '#/config/website/cmsUrls';
import { UrlsManager } from '#/services/website/UrlsManager';
import type { AppDispatch } from '#/store/asyncActions';
import { useConfig } from '#/store/storeHooks';
import { TrackingActions } from '#/store/tracking/TrackingActions';

export const SpecialBaggage = () => {
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const { language, storefront } = useConfig();
  const title = t('NATIVE_BAGGAGE_ALLOWANCE_SPECIAL_TITLE');

  const open = () => {
    dispatch(TrackingActions.trackEventSetSpecialBaggage());
    const path = getCMSUrl(storefront, language, 'BAGGAGE');
    return NavigationService.showModal({
      screen: ScreenNames.WEB_VIEW,
      title,
      passProps: { uri: UrlsManager.getInstance().getBaseUrl() + path },
    });
  };
  return <Link onPress={open}>{title}</Link>;
};
