import { PageComponent } from '#/config/PageComponent';
import { closeNavigationButton } from '#/config/tabs';
import TranslateManager from '#/config/TranslateManager';

import { FlightStatusForm } from '../form/FlightStatusForm';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    FLIGHT_STATUS_FILTER: NoProps;
  }
}

interface Props {
  componentId: string;
  trackEventScreenViews: (view: { screenName: string; time: string }) => unknown;
}

/** The screen FLIGHT_STATUS_FILTER: a search, while the tab shows the followed flights. */
export default class FlightStatusFilter extends PageComponent<Props> {
  static get navigatorOptions() {
    return { title: TranslateManager.get('NATIVE_PAGETITLE_FLIGHT_STATUS') };
  }

  static navigatorButtons = { rightButtons: [closeNavigationButton] };

  override pageName = 'flightStatusFilter';

  override render() {
    return <FlightStatusForm componentId={this.props.componentId} isModal />;
  }
}
