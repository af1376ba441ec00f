import { useLayoutEffect, useRef, useState } from 'react';
import { Platform, StyleSheet } from 'react-native';
import { WebView } from 'react-native-webview';

import { Navigation, useBackPress, useScreenId } from '#/platform/navigation';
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
      originWhitelist={KNOWN}
      onShouldStartLoadWithRequest={follow}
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
