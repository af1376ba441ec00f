import { StyleSheet } from 'react-native';
import { WebView } from 'react-native-webview';

import { openAddress } from '#/platform/open-address';

import type { WebPageProps } from '.';

/** Whether a page can forbid that it is shown inside the app. */
export const canBeRefused = false;

/** What a page may ask for. Android would deny that it has apps for the last two, so they are opened unasked. */
const KNOWN = ['http://*', 'https://*', 'tel:*', 'mailto:*'];

const follow = ({ url }: { url: string }): boolean => {
  if (!/^(tel|mailto):/i.test(url)) return true;
  void openAddress(url);
  return false;
};

/** A page of the web inside the app. It fills its place. */
export const WebPage = ({ uri, onLoad, onFail }: WebPageProps) => (
  <WebView
    source={{ uri }}
    originWhitelist={KNOWN}
    onShouldStartLoadWithRequest={follow}
    onLoad={onLoad}
    onError={onFail}
    style={styles.page}
  />
);

const styles = StyleSheet.create({ page: { flex: 1 } });
