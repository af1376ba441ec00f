/*
 * Shows the flight search form as a page of its own with a close button. It passes isModal, so the
 * form pushes the results onto this screen's stack instead of opening another modal.
 */
import { PageComponent } from '#/components/page/PageComponent';
import { createTopBar } from '#/config/createTopBar';

import { FlightStatusForm } from '../shared/form/FlightStatusForm';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    FLIGHT_STATUS_FILTER: NoProps;
  }
}

const Content = ({ componentId }: { componentId: string }) => (
  <FlightStatusForm componentId={componentId} isModal />
);

export default class FlightStatusFilter extends PageComponent {
  static navigatorOptions = createTopBar({
    title: 'NATIVE_PAGETITLE_FLIGHT_STATUS',
    showClose: true,
  });

  pageName = 'flightStatusFilter';
  Content = Content;
}
