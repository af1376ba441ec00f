import { useEffect } from 'react';
import { useSelector } from 'react-redux';

import { PageComponent } from '#/components/page/PageComponent';
import { ScreenNames } from '#/config/ScreenNames';
import { Navigation } from '#/platform/navigation';
import { checkIsGuest } from '#/store/sessionSelectors';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    PROFILE: NoProps;
  }
}

const Content = ({ componentId }: { componentId: string }) => {
  const isGuest = useSelector(checkIsGuest);
  useEffect(() => {
    const name = isGuest ? ScreenNames.MY_PROFILE_LOGIN : ScreenNames.MY_PROFILE;
    void Navigation.setStackRoot(componentId, {
      component: { name, options: { animated: false } },
    });
  }, [componentId, isGuest]);
  return null;
};

export default class Profile extends PageComponent {
  pageName = 'profile';
  Content = Content;
}
