import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { Notice } from '#/components/page/Notice';
import { useTranslations } from '#/components/text';
import { PROFILE_ACTIONS } from '#/models/cart/markets';
import type { RootState } from '#/store/asyncActions';
import { profileActionTravelerFail } from '#/store/profile/profileActions';

const { ADD_CARD } = PROFILE_ACTIONS;

export const CardNotSavedNotice = () => {
  const t = useTranslations();
  const dispatch = useDispatch();
  const isMissing = useSelector(({ booking: { profileActionFail: failure } }: RootState) =>
    Boolean(failure?.showError && failure.action === ADD_CARD),
  );
  // Once the user has left the page, they have read the notice.
  useEffect(() => {
    if (!isMissing) return undefined;
    return () => void dispatch(profileActionTravelerFail(ADD_CARD, false));
  }, [dispatch, isMissing]);
  return isMissing && <Notice kind="warning">{t('NATIVE_PAYMENT_CARD_NOT_KEPT')}</Notice>;
};
