import { useDispatch, useSelector } from 'react-redux';

import { useTranslations } from '#/components/text';
import type { AppDispatch } from '#/store/asyncActions';
import { callContactCenter } from '#/store/callContactCenter';
import { getStorefrontData } from '#/store/sessionSelectors';

export const useCallAirlineAction = () => {
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const number = useSelector(getStorefrontData)?.contactNumber ?? '';
  return {
    label: t('NATIVE_BUTTON_CALL', { number }),
    onPress: () => dispatch(callContactCenter()),
  };
};
