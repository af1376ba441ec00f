import { StyleSheet } from 'react-native';

import { type ContentPageProps, useContentPage } from '#/components/content/useContentPage';
import Link from '#/components/controls/link/Link';
import { AsyncContent } from '#/components/page/AsyncContent';
import { Page } from '#/components/page/Page';
import { PageComponent } from '#/components/page/PageComponent';
import { useTranslations } from '#/components/text';
import { createTopBar } from '#/config/createTopBar';
import { openUrl } from '#/platform/open-url';
import { CMS_URLS, getCMSUrl } from '#/config/website/cmsUrls';
import { UrlsManager } from '#/services/website/UrlsManager';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { Allowances } from './Allowances';
import { parseBaggageTable } from './parseBaggageTable';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    BAGGAGE_POLICY: NoProps;
  }
}

const Content = (props: ContentPageProps) => {
  const { dispatch, language, storefront } = props;
  const t = useTranslations();
  const page = useContentPage(CMS_URLS.BAGGAGE, props);
  const openSite = () => {
    dispatch(TrackingActions.trackEventBaggageAllowancePolicy());
    const path = getCMSUrl(storefront, language, 'BAGGAGE');
    return openUrl(UrlsManager.getInstance().getBaseUrl() + path);
  };
  return (
    <Page background="white">
      <AsyncContent load={page}>
        {(components) => {
          const table = parseBaggageTable(components);
          return (
            <>
              {table && <Allowances table={table} />}
              <Link onPress={openSite} containerStyles={styles.link}>
                {t('NATIVE_BAGGAGEPOLICY_LINK')}
              </Link>
            </>
          );
        }}
      </AsyncContent>
    </Page>
  );
};

export default class BaggagePolicy extends PageComponent<ContentPageProps> {
  static navigatorOptions = createTopBar({
    title: 'NATIVE_BAGGAGE_ALLOWANCE_POLICY',
    showClose: true,
  });

  pageName = 'baggagePolicy';
  Content = Content;
}

const styles = StyleSheet.create({ link: { alignSelf: 'center', margin: 20 } });
