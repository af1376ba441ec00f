import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { useTexts } from '#/components/text';
import { colors } from '#/config/theme';
import { isWebPage } from '#/platform/open-address';
import { canBeRefused, WebPage } from '#/platform/web-page';

import { WayOut } from './WayOut';

interface Props {
  /** Everything but the address of a web page shows nothing. */
  address: string;
}

/** A page of the web that fills a screen below its bar. */
const SitePage = ({ address }: Props) => {
  const t = useTexts();
  const [loaded, setLoaded] = useState('');
  if (!isWebPage(address)) return <View style={styles.page} />;
  return (
    <View style={styles.page}>
      <WebPage uri={address} onLoad={() => setLoaded(address)} />
      {loaded !== address && (
        <View style={styles.veil}>
          <ActivityIndicator
            size="large"
            color={colors.QV_LIGHT_BLUE}
            accessibilityLabel={t('NATIVE_A11Y_LOADING')}
          />
        </View>
      )}
      {canBeRefused && <WayOut address={address} />}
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
