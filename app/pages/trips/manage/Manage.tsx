import { Platform } from 'react-native';

import { SitePage } from '#/components/content/site-page';
import { createTopBar } from '#/config/createTopBar';
import type { PropsOf } from '#/config/ScreenProps';
import { withQuery } from '#/services/http';
import { UrlsManager } from '#/services/website/UrlsManager';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_TRIPS_MANAGE: { pnrCode: string; lastName: string };
  }
}

const Manage = ({ pnrCode, lastName }: PropsOf<'MY_TRIPS_MANAGE'>) => {
  const url = UrlsManager.getInstance().resolveManageUrl(lastName, pnrCode);
  return <SitePage url={withQuery(url, { mtt: Platform.OS })} />;
};

Manage.navigatorOptions = createTopBar({
  title: 'NATIVE_PAGETITLE_MY_TRIPS_MANAGE',
  showClose: true,
});

export default Manage;
