import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general';
import { Failed } from '#/components/page/Failed';
import { useTexts } from '#/components/text';
import { isOnOwnSite } from '#/config/ownSite';
import { colors } from '#/config/theme';
import { isWebPage, openAddress } from '#/platform/open-address';
import { canBeRefused, WebPage } from '#/platform/web-page';
import { withQuery } from '#/services/http';

import { WayOut } from './WayOut';

interface Props {
  /** Everything but the address of a web page shows nothing. */
  address: string;
  /** Goes to the site as the page loads, and stands in no address that is kept or opened outside the app. */
  secrets?: Readonly<Record<string, string>>;
}

interface TryProps extends Props {
  onRetry: () => void;
}

/** One try to show the page. */
const Try = ({ address, secrets, onRetry }: TryProps) => {
  const t = useTexts();
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>('loading');
  if (state === 'failed') {
    return (
      <Failed onRetry={onRetry}>
        {canBeRefused && (
          <ButtonGeneral
            size="big"
            type="outline"
            color="QV_LIGHT_BLUE"
            onPress={() => openAddress(address)}
          >
            {t('NATIVE_WEB_PAGE_OPEN')}
          </ButtonGeneral>
        )}
      </Failed>
    );
  }
  return (
    <>
      <WebPage
        uri={withQuery(address, secrets)}
        canBeAsked={isOnOwnSite(address)}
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
      {canBeRefused && <WayOut address={address} onRetry={onRetry} />}
    </>
  );
};

/** A page of the web that fills a screen below its bar. */
const SitePage = ({ address, secrets }: Props) => {
  const [tries, setTries] = useState(1);
  return (
    <View style={styles.page}>
      {isWebPage(address) && (
        <Try
          key={`${tries} ${address}`}
          {...{ address, secrets }}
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
