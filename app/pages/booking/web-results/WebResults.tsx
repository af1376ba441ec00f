import { MemberSitePage } from '#/components/content/site-page';
import { createTopBar } from '#/config/createTopBar';
import type { PropsOf } from '#/config/ScreenProps';
import { isWebUrl } from '#/platform/open-url';
import { addCampaign } from '#/services/website/addCampaign';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    BOOKING_BOOK_A_FLIGHT_RESULTS: {
      /** The flights of the search on the airline's site. */
      uri: string;
    };
  }
}

type Props = PropsOf<'BOOKING_BOOK_A_FLIGHT_RESULTS'>;

/** The airline's site sells what the app does not: with a voucher, or for points. */
const WebResults = ({ uri }: Props) => (
  <MemberSitePage address={isWebUrl(uri) ? addCampaign(uri, 'book_a_flight') : ''} />
);

WebResults.navigatorOptions = createTopBar({ title: 'NATIVE_PAGETITLE_BOOK_A_FLIGHT_RESULTS' });

export default WebResults;
