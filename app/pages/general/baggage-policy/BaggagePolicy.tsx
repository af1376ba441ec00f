import { StyleSheet } from 'react-native';

import { type ContentPageProps, useContentPage } from '#/components/content/useContentPage';
import { Link } from '#/components/controls/link';
import { Loaded } from '#/components/page/Loaded';
import { Page } from '#/components/page/Page';
import { PageComponent } from '#/components/page/PageComponent';
import { useTexts } from '#/components/text';
import { screenBar } from '#/config/screenBar';
import { openAddress } from '#/platform/open-address';
import { CMS_URLS, getCMSUrl } from '#/config/website/cmsUrls';
import { UrlsManager } from '#/services/website/UrlsManager';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { Allowances } from './Allowances';
import { readBaggageTable } from './readBaggageTable';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    BAGGAGE_POLICY: NoProps;
  }
}

const Content = (props: ContentPageProps) => {
  const { dispatch, language, storefront } = props;
  const t = useTexts();
  const page = useContentPage(CMS_URLS.BAGGAGE, props);
  const openSite = () => {
    dispatch(TrackingActions.trackEventBaggageAllowancePolicy());
    const path = getCMSUrl(storefront, language, 'BAGGAGE');
    return openAddress(UrlsManager.getInstance().getBaseUrl() + path);
  };
  return (
    <Page ground="white">
      <Loaded load={page}>
        {(components) => {
          const table = readBaggageTable(components);
          return (
            <>
              {table && <Allowances table={table} />}
              <Link onPress={openSite} containerStyles={styles.link}>
                {t('NATIVE_BAGGAGEPOLICY_LINK')}
              </Link>
            </>
          );
        }}
      </Loaded>
    </Page>
  );
};

/** The screen BAGGAGE_POLICY: how many bags each fare includes. */
export default class BaggagePolicy extends PageComponent<ContentPageProps> {
  static navigatorOptions = screenBar({ title: 'NATIVE_BAGGAGE_ALLOWANCE_POLICY', hasCross: true });

  pageName = 'baggagePolicy';
  Content = Content;
}

const styles = StyleSheet.create({ link: { alignSelf: 'center', margin: 20 } });
