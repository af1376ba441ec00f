import { MemberSitePage } from '#/components/content/site-page';
import { createTopBar } from '#/config/createTopBar';
import type { PropsOf } from '#/config/ScreenProps';
import { isWebUrl } from '#/platform/open-url';
import { addCampaign } from '#/services/website/addCampaign';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    BOOKING_BOOK_A_FLIGHT_RESULTS: {
      uri: string;
    };
  }
}

type Props = PropsOf<'BOOKING_BOOK_A_FLIGHT_RESULTS'>;

/**
 * Shows the airline's website, which sells what the app does not: flights for vouchers or points.
 */
const WebResults = ({ uri }: Props) => (
  <MemberSitePage url={isWebUrl(uri) ? addCampaign(uri, 'book_a_flight') : ''} />
);

WebResults.navigatorOptions = createTopBar({ title: 'NATIVE_PAGETITLE_BOOK_A_FLIGHT_RESULTS' });

export default WebResults;
