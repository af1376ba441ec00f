import { useSelector } from 'react-redux';

import { PageComponent } from '#/components/page/PageComponent';
import { createTopBar } from '#/config/createTopBar';
import type { PropsOf } from '#/config/ScreenProps';
import type { AppDispatch, RootState } from '#/store/asyncActions';

import { RecoveryForm } from './RecoveryForm';
import { sendPasswordEmail } from './sendPasswordEmail';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    RECOVER_PASSWORD: {
      /** What the user has entered to sign in. */
      accountNumber?: string;
    };
  }
}

interface Props extends PropsOf<'RECOVER_PASSWORD'> {
  dispatch: AppDispatch;
}

const Content = ({ componentId, dispatch, accountNumber }: Props) => {
  const isLoading = useSelector(({ profile }: RootState) => profile.loadingProfile);
  return (
    <RecoveryForm
      initialAccount={accountNumber}
      isLoading={isLoading}
      onSend={(account) => dispatch(sendPasswordEmail(account, componentId))}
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
