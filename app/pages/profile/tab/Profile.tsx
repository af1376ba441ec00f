import { PageComponent } from '#/config/PageComponent';
import { ScreenNames } from '#/config/ScreenNames';
import { Navigation } from '#/platform/navigation';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    PROFILE: NoProps;
  }
}

interface Props {
  componentId: string;
  isSignedIn: boolean;
  trackEventScreenViews: (view: { screenName: string; time: string }) => unknown;
}

/** The first screen of the profile tab. It gives way at once to the member's profile or to the sign-in. */
export default class Profile extends PageComponent<Props> {
  override pageName = 'profile';

  override componentDidMount(): void {
    super.componentDidMount();
    const { componentId, isSignedIn } = this.props;
    const name = isSignedIn ? ScreenNames.MY_PROFILE : ScreenNames.MY_PROFILE_LOGIN;
    void Navigation.setStackRoot(componentId, {
      component: { name, options: { animated: false } },
    });
  }

  override render() {
    return null;
  }
}
