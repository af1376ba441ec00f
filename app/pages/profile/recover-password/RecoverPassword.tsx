import { useSelector } from 'react-redux';

import { PageComponent } from '#/components/page/PageComponent';
import { screenBar } from '#/config/screenBar';
import type { AppDispatch, RootState } from '#/store/asyncActions';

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
}

const Content = ({ componentId, dispatch }: Props) => {
  const isLoading = useSelector(({ profile }: RootState) => profile.loadingProfile);
  return (
    <RecoveryForm
      isLoading={isLoading}
      onSend={(accountNumber) => dispatch(sendPasswordMail(accountNumber, componentId))}
    />
  );
};

/** The screen RECOVER_PASSWORD. */
export default class RecoverPassword extends PageComponent<Props> {
  static navigatorOptions = screenBar({
    title: 'NATIVE_PAGETITLE_RECOVERPASSWORD',
    hasCross: true,
  });

  pageName = 'recoverPassword';
  Content = Content;
}
