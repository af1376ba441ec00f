import { MemberSitePage, SitePage } from '#/components/content/site-page';
import { createTopBar } from '#/config/createTopBar';
import type { PropsOf } from '#/config/ScreenProps';
import { usePreventDismiss, useScreenEvents } from '#/platform/navigation';

import { toWebViewUrl } from './toWebViewUrl';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    WEB_VIEW: {
      uri?: string;
      /** Signs the member in if the page is on the airline's own site. */
      isForMember?: boolean;
      onClose?: () => void;
    };
  }
}

const WebView = ({ uri = '', isForMember = false, onClose }: PropsOf<'WEB_VIEW'>) => {
  useScreenEvents({ componentDidDisappear: () => onClose?.() });
  // A caller that waits for the page to close has opened it for a payment or for a change of a
  // trip.
  usePreventDismiss(onClose !== undefined && 'unsaved-changes');
  const Site = isForMember ? MemberSitePage : SitePage;
  return <Site url={toWebViewUrl(uri)} />;
};

WebView.navigatorOptions = createTopBar({ showClose: true });

export default WebView;
