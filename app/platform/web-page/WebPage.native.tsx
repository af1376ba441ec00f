import { StyleSheet } from 'react-native';
import { WebView } from 'react-native-webview';

import type { WebPageProps } from '.';

/** Whether a page can forbid that it is shown inside the app. */
export const canBeRefused = false;

/** A page of the web inside the app. It fills its place. */
export const WebPage = ({ uri, onLoad, onFail }: WebPageProps) => (
  <WebView source={{ uri }} onLoad={onLoad} onError={onFail} style={styles.page} />
);

const styles = StyleSheet.create({ page: { flex: 1 } });
