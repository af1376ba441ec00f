import { useDispatch, useSelector } from 'react-redux';

import { AlertNotification } from '#/components/overlays/AlertNotification';
import TranslateManager from '#/config/TranslateManager';
import type { RootState } from '#/store/asyncActions';
import { clearModifiedUserProfileAction } from '#/store/profile/profileActions';

export const ProfileNotice = () => {
  const dispatch = useDispatch();
  const { success, message } = useSelector(({ profile }: RootState) => profile.modifiedUserProfile);
  const text = message ? TranslateManager.find(message) : undefined;
  return text ? (
    <AlertNotification
      key={text}
      title={text}
      color={success ? 'QV_GREEN' : 'QV_ORANGE'}
      removeAfter
      onPress={() => dispatch(clearModifiedUserProfileAction())}
    />
  ) : null;
};
