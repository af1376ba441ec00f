import { PageComponent } from '#/config/PageComponent';
import { closeNavigationButton } from '#/config/tabs';
import TranslateManager from '#/config/TranslateManager';
import { InteractionStudioEventNames } from '#/services/interactionStudioEvents';
import { retrieveISEvents } from '#/store/api/personalisationActions';

import { RegisterPage, type RegisterPageProps } from './RegisterPage';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    REGISTER: NoProps;
  }
}

interface Props extends RegisterPageProps {
  componentId: string;
  trackEventScreenViews: (view: { screenName: string; time: string }) => unknown;
}

/** The screen REGISTER. */
export default class Register extends PageComponent<Props> {
  static get navigatorOptions() {
    return { title: TranslateManager.get('NATIVE_PAGETITLE_REGISTER') };
  }

  static navigatorButtons = { rightButtons: [closeNavigationButton] };

  override pageName = 'register';

  override componentDidMount(): void {
    super.componentDidMount();
    const { VISTA_REGISTRO } = InteractionStudioEventNames;
    void this.props.dispatch(retrieveISEvents({ action: VISTA_REGISTRO }));
  }

  override render() {
    return <RegisterPage {...this.props} />;
  }
}
