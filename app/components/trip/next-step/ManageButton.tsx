import { useDispatch } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { useAsyncCallback } from '#/components/controls/touchable/useAsyncCallback';
import { useTranslations } from '#/components/text';
import { manageLeg } from '#/flows/actions/manageLeg';
import { useScreenId } from '#/platform/navigation';
import type { AppDispatch } from '#/store/asyncActions';

export const ManageButton = (codes: { pnrCode: string; legCode: string }) => {
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const componentId = useScreenId();
  const [isStarting, start] = useAsyncCallback(() =>
    dispatch(manageLeg({ componentId, part: 'everything', ...codes })),
  );
  return (
    <ButtonGeneral isLoading={isStarting} onPress={start} requireInternet size="big">
      {t('NATIVE_HOME_MANAGE')}
    </ButtonGeneral>
  );
};
