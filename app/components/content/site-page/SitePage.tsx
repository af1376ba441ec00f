import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { LoadError } from '#/components/page/LoadError';
import { useTranslations } from '#/components/text';
import { isAirlineUrl } from '#/config/airlineUrls';
import { colors } from '#/config/theme';
import { isWebUrl, openUrl } from '#/platform/open-url';
import { canRefuseEmbedding, WebPage } from '#/platform/web-page';
import { withQuery } from '#/services/http';

import { WebPageFallbackBar } from './WebPageFallbackBar';

interface Props {
  url: string;
  /** Added to the URL only to load the page, never to the URL that opens in a browser. */
  secretParams?: Readonly<Record<string, string>>;
}

interface PageAttemptProps extends Props {
  onRetry: () => void;
}

const PageAttempt = ({ url, secretParams, onRetry }: PageAttemptProps) => {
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
        onLoad={() => setState('shown')}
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

const SitePage = ({ url, secretParams }: Props) => {
  const [attempt, setAttempt] = useState(1);
  return (
    <View style={styles.page}>
      {isWebUrl(url) && (
        <PageAttempt
          key={`${attempt} ${url}`}
          {...{ url, secretParams }}
          onRetry={() => setAttempt(attempt + 1)}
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
