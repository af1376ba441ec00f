import { useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { LoadError } from '#/components/page/LoadError';
import { useTranslations } from '#/components/text';
import { isAirlineUrl } from '#/config/airlineUrls';
import { showMessage } from '#/config/showMessage';
import { colors } from '#/config/theme';
import { isWebUrl, openUrl } from '#/platform/open-url';
import { canRefuseEmbedding, WebPage } from '#/platform/web-page';
import { withQuery } from '#/services/http';

import { WebPageFallbackBar } from './WebPageFallbackBar';

interface Props {
  url: string;
  /** Added to the URL only to load the page, never to the URL that opens in a browser. */
  secretParams?: Readonly<Record<string, string>>;
  /** True if users can pay for a new trip there, which the app does not know. */
  sellsTrips?: boolean;
}

interface PageAttemptProps extends Pick<Props, 'url' | 'secretParams'> {
  onLoad: () => void;
  onRetry: () => void;
}

const PageAttempt = ({ url, secretParams, onLoad, onRetry }: PageAttemptProps) => {
  const t = useTranslations();
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>('loading');
  if (state === 'failed') {
    return (
      <LoadError onRetry={onRetry}>
        {canRefuseEmbedding && (
          <ButtonGeneral
            size="big"
            type="outline"
            color="QV_LIGHT_BLUE"
            onPress={() => openUrl(url)}
          >
            {t('NATIVE_WEB_PAGE_OPEN')}
          </ButtonGeneral>
        )}
      </LoadError>
    );
  }
  return (
    <>
      <WebPage
        uri={withQuery(url, secretParams)}
        canCheckReachability={isAirlineUrl(url)}
        onLoad={() => {
          setState('shown');
          onLoad();
        }}
        onFail={() => setState('failed')}
      />
      {state === 'loading' && (
        <View style={styles.loadingOverlay}>
          <ActivityIndicator
            size="large"
            color={colors.QV_LIGHT_BLUE}
            accessibilityLabel={t('NATIVE_A11Y_LOADING')}
          />
        </View>
      )}
      {canRefuseEmbedding && <WebPageFallbackBar url={url} onRetry={onRetry} />}
    </>
  );
};

const SitePage = ({ url, secretParams, sellsTrips = false }: Props) => {
  const t = useTranslations();
  const [attempt, setAttempt] = useState(1);
  const loads = useRef(0);
  const retry = () => {
    // The page starts again from its first URL, also if a payment has just lost its response.
    if (sellsTrips && loads.current > 1)
      void showMessage(t('NATIVE_WEB_PAGE_PAID_TITLE'), t('NATIVE_WEB_PAGE_PAID_TEXT'));
    loads.current = 0;
    setAttempt(attempt + 1);
  };
  return (
    <View style={styles.page}>
      {isWebUrl(url) && (
        <PageAttempt
          key={`${attempt} ${url}`}
          {...{ url, secretParams }}
          onLoad={() => (loads.current += 1)}
          onRetry={retry}
        />
      )}
    </View>
  );
};

export default SitePage;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.WHITE },
  loadingOverlay: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.WHITE,
  },
});
