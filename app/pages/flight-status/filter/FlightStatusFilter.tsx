import { PageComponent } from '#/components/page/PageComponent';
import { screenBar } from '#/config/screenBar';

import { FlightStatusForm } from '../shared/form/FlightStatusForm';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    FLIGHT_STATUS_FILTER: NoProps;
  }
}

const Content = ({ componentId }: { componentId: string }) => (
  <FlightStatusForm componentId={componentId} isModal />
);

/** The screen FLIGHT_STATUS_FILTER: a search, while the tab shows the followed flights. */
export default class FlightStatusFilter extends PageComponent {
  static navigatorOptions = screenBar({ title: 'NATIVE_PAGETITLE_FLIGHT_STATUS', hasCross: true });

  pageName = 'flightStatusFilter';
  Content = Content;
}
