import { useLayoutEffect, useRef, useState } from 'react';
import { Platform, StyleSheet } from 'react-native';
import { WebView } from 'react-native-webview';

import { Navigation, useBackPress, useScreenId } from '#/platform/navigation';
import { openOtherApp } from '#/platform/open-url';

import type { WebPageProps } from '.';

/** Whether a page can forbid that it is shown inside the app. */
export const canRefuseEmbedding = false;

/** What a page itself may load, and what only its frames may: there it runs as nothing but itself. */
const PAGE_SCHEMES = ['http:', 'https:', 'about:'];
const FRAME_SCHEMES = ['blob:', 'data:'];

/**
 * Loads pages and their frames. All else belongs to other apps, such as that of a bank in which a payment is approved:
 * the system is not asked first whether it has them, as it would deny it.
 */
const shouldLoadInApp = ({ url, isTopFrame }: { url: string; isTopFrame: boolean }): boolean => {
  const scheme = /^[^:]*:/.exec(url)?.[0].toLowerCase() ?? '';
  if (PAGE_SCHEMES.includes(scheme) || (!isTopFrame && FRAME_SCHEMES.includes(scheme))) return true;
  void openOtherApp(url);
  return false;
};

const EVERYTHING = ['*'];
const isIOS = Platform.OS === 'ios';

/** A page of the web inside the app. It fills its place. Back leads through the pages that somebody has seen there first. */
export const WebPage = ({ uri, onLoad, onFail }: WebPageProps) => {
  const screenId = useScreenId();
  const page = useRef<WebView>(null);
  const [canGoBack, setCanGoBack] = useState(false);
  useBackPress(() => {
    if (canGoBack) page.current?.goBack();
    return canGoBack;
  });
  // An iPhone's swipe from the edge does the same, if it is not taken for one that closes the screen.
  useLayoutEffect(
    () => Navigation.mergeOptions(screenId, { canSwipeBack: !canGoBack }),
    [screenId, canGoBack],
  );
  return (
    <WebView
      ref={page}
      source={{ uri }}
      // `shouldLoadInApp` decides. What is not in this list would be opened after the system was asked for an app.
      originWhitelist={EVERYTHING}
      onShouldStartLoadWithRequest={shouldLoadInApp}
      onNavigationStateChange={(state) => setCanGoBack(state.canGoBack)}
      allowsBackForwardNavigationGestures
      // Cookies of web pages, which an iPhone would else keep where no app can clear them, lie with the app's own.
      incognito={isIOS}
      sharedCookiesEnabled
      // On Android a link that wants a window of its own would else lead nowhere.
      setSupportMultipleWindows={false}
      onLoad={onLoad}
      onError={onFail}
      // The phone may end a page while somebody is in another app, such as that of their bank. It would stay white.
      onContentProcessDidTerminate={onFail}
      onRenderProcessGone={onFail}
      style={styles.page}
    />
  );
};

const styles = StyleSheet.create({ page: { flex: 1 } });
