import { MemberSitePage, SitePage } from '#/components/content/site-page';
import { screenBar } from '#/config/screenBar';
import type { PropsOf } from '#/config/ScreenProps';
import { useHold, useScreenEvents } from '#/platform/navigation';

import { prepareAddress } from './prepareAddress';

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
  useHold(onClose !== undefined && 'begun');
  const Site = isForMember ? MemberSitePage : SitePage;
  return <Site address={prepareAddress(uri)} />;
};

WebView.navigatorOptions = screenBar({ hasCross: true });

export default WebView;
