import { useEffect, useRef } from 'react';

import { waitForPaint } from '#/platform/idle';
import { Navigation, useScreenId } from '#/platform/navigation';
import { skipWebPageEntries } from '#/platform/navigation/systemBack.web';
import { getHost } from '#/platform/open-url';

import type { WebPageProps } from '.';

/** Whether a page can forbid that it is shown inside the app. The browser does not tell that it did. */
export const canRefuseEmbedding = true;

/** What pages need for forms, and nothing that reaches this app. */
const ALLOWED = 'allow-scripts allow-forms allow-same-origin allow-popups';

const isReachable = (uri: string): Promise<boolean> =>
  fetch(uri, { method: 'HEAD', mode: 'no-cors' }).then(
    () => true,
    () => false,
  );

/** A page of the web inside the app. It fills its place. */
export const WebPage = ({ uri, canCheckReachability = false, onLoad, onFail }: WebPageProps) => {
  const loads = useRef(0);
  const screenId = useScreenId();
  useEffect(
    () => () => {
      // Its screen may be closing too.
      if (loads.current > 1) void waitForPaint().then(skipWebPageEntries);
    },
    [],
  );
  // The browser's own page about a failure loads like any other, and nobody can look into it.
  const onLoaded = async () => {
    loads.current += 1;
    onLoad?.();
    if (!navigator.onLine || (canCheckReachability && !(await isReachable(uri)))) onFail?.();
  };
  return (
    <iframe
      title={Navigation.getTitle(screenId) || getHost(uri)}
      src={uri}
      sandbox={ALLOWED}
      onLoad={onLoaded}
      style={{ flex: 1, width: '100%', border: 0 }}
    />
  );
};
