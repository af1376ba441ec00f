import { useEffect, useRef } from 'react';

import { waitForPaint } from '#/platform/idle';
import { Navigation, useScreenId } from '#/platform/navigation';
import { skipWebPageEntries } from '#/platform/navigation/systemBack.web';
import { getHost } from '#/platform/open-url';

import type { WebPageProps } from '.';

/** Sites can forbid that other pages embed them, and the browser does not report it. */
export const canRefuseEmbedding = true;

/** Pages can use forms and scripts, but have no access to the app. */
const SANDBOX = 'allow-scripts allow-forms allow-same-origin allow-popups';

/** Tries again, because a poor connection loses single requests. */
const isReachable = (uri: string, attempts = 3): Promise<boolean> =>
  fetch(uri, { method: 'HEAD', mode: 'no-cors' }).then(
    () => true,
    () => attempts > 1 && isReachable(uri, attempts - 1),
  );

export const WebPage = ({ uri, canCheckReachability = false, onLoad, onFail }: WebPageProps) => {
  const loads = useRef(0);
  const screenId = useScreenId();
  useEffect(
    () => () => {
      if (loads.current > 1) void waitForPaint().then(skipWebPageEntries);
    },
    [],
  );
  // The browser's own error page fires `load` like any other, and its content cannot be read.
  const onLoaded = async () => {
    loads.current += 1;
    onLoad?.();
    if (!navigator.onLine || (canCheckReachability && !(await isReachable(uri)))) onFail?.();
  };
  return (
    <iframe
      title={Navigation.getTitle(screenId) || getHost(uri)}
      src={uri}
      sandbox={SANDBOX}
      onLoad={onLoaded}
      style={{ flex: 1, width: '100%', border: 0 }}
    />
  );
};
