import { useLayoutEffect, useRef, useState } from 'react';
import { Platform, StyleSheet } from 'react-native';
import { WebView } from 'react-native-webview';

import { Navigation, useBackPress, useScreenId } from '#/platform/navigation';
import { openOtherApp } from '#/platform/open-url';

import type { WebPageProps } from '.';

export const canRefuseEmbedding = false;

/**
 * Pages may load the first schemes. Only frames may load the others, because they have an origin of
 * their own there.
 */
const PAGE_SCHEMES = ['http:', 'https:', 'about:'];
const FRAME_SCHEMES = ['blob:', 'data:'];

/**
 * Returns true for pages and frames, and opens all other links in their apps, such as a bank's app
 * in which the user approves a payment. It does not check first whether such an app is installed,
 * because the system would deny it.
 */
const shouldLoadInApp = ({ url, isTopFrame }: { url: string; isTopFrame: boolean }): boolean => {
  const scheme = /^[^:]*:/.exec(url)?.[0].toLowerCase() ?? '';
  if (PAGE_SCHEMES.includes(scheme) || (!isTopFrame && FRAME_SCHEMES.includes(scheme))) return true;
  void openOtherApp(url);
  return false;
};

const ALL_ORIGINS = ['*'];
const isIOS = Platform.OS === 'ios';

export const WebPage = ({ uri, onLoad, onFail }: WebPageProps) => {
  const screenId = useScreenId();
  const webView = useRef<WebView>(null);
  const [canGoBack, setCanGoBack] = useState(false);
  useBackPress(() => {
    if (canGoBack) webView.current?.goBack();
    return canGoBack;
  });
  // On iOS, the swipe from the edge also goes back in the page, unless it closes the screen.
  useLayoutEffect(
    () => Navigation.mergeOptions(screenId, { canSwipeBack: !canGoBack }),
    [screenId, canGoBack],
  );
  return (
    <WebView
      ref={webView}
      source={{ uri }}
      // `shouldLoadInApp` decides. The web view itself would open URLs that are not in this list,
      // after it has asked the system for an app.
      originWhitelist={ALL_ORIGINS}
      onShouldStartLoadWithRequest={shouldLoadInApp}
      onNavigationStateChange={(state) => setCanGoBack(state.canGoBack)}
      allowsBackForwardNavigationGestures
      // Stores the cookies of web pages together with the app's own. Otherwise iOS keeps them where
      // the app cannot clear them.
      incognito={isIOS}
      sharedCookiesEnabled
      // On Android, links that open a new window would do nothing otherwise.
      setSupportMultipleWindows={false}
      onLoad={onLoad}
      onError={onFail}
      // The system may terminate a page while the user is in another app, such as a bank's. The
      // page would stay white.
      onContentProcessDidTerminate={onFail}
      onRenderProcessGone={onFail}
      style={styles.page}
    />
  );
};

const styles = StyleSheet.create({ page: { flex: 1 } });
