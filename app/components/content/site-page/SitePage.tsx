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
  /** Everything but the address of a web page shows nothing. */
  address: string;
  /** Goes to the site as the page loads, and stands in no address that is kept or opened outside the app. */
  secretParams?: Readonly<Record<string, string>>;
}

interface PageAttemptProps extends Props {
  onRetry: () => void;
}

/** One try to show the page. */
const PageAttempt = ({ address, secretParams, onRetry }: PageAttemptProps) => {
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
            onPress={() => openUrl(address)}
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
        uri={withQuery(address, secretParams)}
        canCheckReachability={isAirlineUrl(address)}
        onLoad={() => setState('shown')}
        onFail={() => setState('failed')}
      />
      {state === 'loading' && (
        <View style={styles.veil}>
          <ActivityIndicator
            size="large"
            color={colors.QV_LIGHT_BLUE}
            accessibilityLabel={t('NATIVE_A11Y_LOADING')}
          />
        </View>
      )}
      {canRefuseEmbedding && <WebPageFallbackBar address={address} onRetry={onRetry} />}
    </>
  );
};

/** A page of the web that fills a screen below its bar. */
const SitePage = ({ address, secretParams }: Props) => {
  const [tries, setTries] = useState(1);
  return (
    <View style={styles.page}>
      {isWebUrl(address) && (
        <PageAttempt
          key={`${tries} ${address}`}
          {...{ address, secretParams }}
          onRetry={() => setTries(tries + 1)}
        />
      )}
    </View>
  );
};

export default SitePage;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.WHITE },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.WHITE,
  },
});
