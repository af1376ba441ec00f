import { NavigationService } from '#/config/NavigationService';
import { PageComponent } from '#/config/PageComponent';
import TranslateManager from '#/config/TranslateManager';
import { closeNavigationButton } from '#/config/tabs';
import { AddCardPage, type AddCardProps } from './AddCardPage';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    ADD_CARD: NoProps;
  }
}

interface Props extends AddCardProps {
  componentId: string;
  trackEventScreenViews: (view: { screenName: string; time: string }) => unknown;
}

/** The screen ADD_CARD. */
export default class AddCard extends PageComponent<Props> {
  static get navigatorOptions() {
    return { title: TranslateManager.get('NATIVE_MY_PAYMENT_METHODS_ADD_CARD') };
  }

  static navigatorButtons = { rightButtons: [closeNavigationButton] };

  override pageName = 'addCard';

  override componentDidMount(): void {
    super.componentDidMount();
    const { componentId, color } = this.props;
    NavigationService.setStyle(componentId, {
      navBarBackgroundColor: color,
      statusBarColor: color,
    });
  }

  override render() {
    return <AddCardPage {...this.props} />;
  }
}
