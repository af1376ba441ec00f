import { MemberSitePage, SitePage } from '#/components/content/site-page';
import { createTopBar } from '#/config/createTopBar';
import type { PropsOf } from '#/config/ScreenProps';
import { usePreventDismiss, useScreenEvents } from '#/platform/navigation';

import { toWebViewUrl } from './toWebViewUrl';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    WEB_VIEW: {
      uri?: string;
      /** Lets the airline's own site know who is signed in here. */
      isForMember?: boolean;
      /** Called each time the page is closed or covered. */
      onClose?: () => void;
    };
  }
}

/** One page of the web, such as the airline's own site. */
const WebView = ({ uri = '', isForMember = false, onClose }: PropsOf<'WEB_VIEW'>) => {
  useScreenEvents({ componentDidDisappear: () => onClose?.() });
  // Whoever waits for the end of a page has somebody pay or change a trip there.
  usePreventDismiss(onClose !== undefined && 'begun');
  const Site = isForMember ? MemberSitePage : SitePage;
  return <Site url={toWebViewUrl(uri)} />;
};

WebView.navigatorOptions = createTopBar({ showClose: true });

export default WebView;
