import { PageComponent } from '#/components/page/PageComponent';
import { closeNavigationButton } from '#/config/tabs';
import TranslateManager from '#/config/TranslateManager';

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
  static get navigatorOptions() {
    return { title: TranslateManager.get('NATIVE_PAGETITLE_FLIGHT_STATUS') };
  }

  static navigatorButtons = { rightButtons: [closeNavigationButton] };

  pageName = 'flightStatusFilter';
  Content = Content;
}
