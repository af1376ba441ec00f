import { PageComponent } from '#/config/PageComponent';
import { closeNavigationButton } from '#/config/tabs';
import TranslateManager from '#/config/TranslateManager';
import type { AppDispatch } from '#/store/asyncActions';

import { RecoveryForm } from './RecoveryForm';
import { sendPasswordMail } from './sendPasswordMail';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    RECOVER_PASSWORD: NoProps;
  }
}

interface Props {
  componentId: string;
  dispatch: AppDispatch;
  /** A request for the profile is running. */
  isLoading: boolean;
  trackEventScreenViews: (view: { screenName: string; time: string }) => unknown;
}

/** The screen RECOVER_PASSWORD. */
export default class RecoverPassword extends PageComponent<Props> {
  static get navigatorOptions() {
    return { title: TranslateManager.get('NATIVE_PAGETITLE_RECOVERPASSWORD') };
  }

  static navigatorButtons = { rightButtons: [closeNavigationButton] };

  override pageName = 'recoverPassword';

  private readonly send = (accountNumber: string): Promise<void> =>
    this.props.dispatch(sendPasswordMail(accountNumber, this.props.componentId));

  override render() {
    return <RecoveryForm isLoading={this.props.isLoading} onSend={this.send} />;
  }
}
