import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { colors, images } from '#/config/theme';
import TranslateManager from '#/config/TranslateManager';
import { useScreenEvents } from '#/platform/navigation';
import { canBeRefused, WebPage } from '#/platform/web-page';

import { prepareAddress } from './prepareAddress';
import { WayOut } from './WayOut';

interface Props {
  componentId: string;
  uri?: string;
  /** Called each time the page is closed or covered. */
  onClose?: () => void;
}

/** One page of the web, such as the airline's own site. */
const WebView = ({ componentId, uri = '', onClose }: Props) => {
  const address = prepareAddress(uri);
  const [loaded, setLoaded] = useState('');
  useScreenEvents(componentId, { componentDidDisappear: () => onClose?.() });

  if (!address) return <View style={styles.screen} />;
  return (
    <View style={styles.screen}>
      <WebPage uri={address} onLoad={() => setLoaded(address)} />
      {loaded !== address && (
        <View style={styles.veil}>
          <ActivityIndicator
            size="large"
            color={colors.QV_LIGHT_BLUE}
            accessibilityLabel={TranslateManager.get('NATIVE_A11Y_LOADING')}
          />
        </View>
      )}
      {canBeRefused && <WayOut address={uri} />}
    </View>
  );
};

WebView.navigatorButtons = { rightButtons: [{ id: 'cross', icon: images.CROSS }] };

export default WebView;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.WHITE },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.WHITE,
  },
});
