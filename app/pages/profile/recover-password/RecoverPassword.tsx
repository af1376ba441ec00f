import { useSelector } from 'react-redux';

import { PageComponent } from '#/components/page/PageComponent';
import { createTopBar } from '#/config/createTopBar';
import type { AppDispatch, RootState } from '#/store/asyncActions';

import { RecoveryForm } from './RecoveryForm';
import { sendPasswordEmail } from './sendPasswordEmail';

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
      onSend={(accountNumber) => dispatch(sendPasswordEmail(accountNumber, componentId))}
    />
  );
};

export default class RecoverPassword extends PageComponent<Props> {
  static navigatorOptions = createTopBar({
    title: 'NATIVE_PAGETITLE_RECOVERPASSWORD',
    showClose: true,
  });

  pageName = 'recoverPassword';
  Content = Content;
}
