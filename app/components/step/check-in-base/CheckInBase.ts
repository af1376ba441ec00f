import { NavigationService } from '#/config/NavigationService';
import { PageComponent } from '#/config/PageComponent';
import { type BoundScreen, Navigation } from '#/platform/navigation';

import { askToClose, closeWithQuestion } from './askToClose';

interface CheckInBaseProps {
  componentId: string;
  trackEventScreenViews: (view: { screenName: string; time: string }) => unknown;
}

/**
 * Base of the check-in steps written as classes. Its cross asks before it closes the step's modal, and
 * the time on the step is reported under its `pageName`. Function components use `useCheckInBase`.
 */
export class CheckInBase<
  Props extends CheckInBaseProps = CheckInBaseProps,
  State = object,
> extends PageComponent<Props, State> {
  static navigatorButtons = closeWithQuestion;

  override componentDidMount(): void {
    super.componentDidMount();
    const screen: BoundScreen = {
      navigationButtonPressed: (press) =>
        askToClose(press, () => NavigationService.dismissModal(this.props.componentId)),
    };
    Navigation.events().bindComponent(screen, this.props.componentId);
  }
}
