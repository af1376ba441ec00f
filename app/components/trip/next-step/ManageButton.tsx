import { useDispatch } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general';
import { useWork } from '#/components/controls/touchable/useWork';
import { useTexts } from '#/components/text';
import { manageLeg } from '#/flows/actions/manageLeg';
import { useScreenId } from '#/platform/navigation';
import type { AppDispatch } from '#/store/asyncActions';

/** Leads to seats, bags and extras of a leg that nobody can check in for yet. */
export const ManageButton = (codes: { pnrCode: string; legCode: string }) => {
  const t = useTexts();
  const dispatch = useDispatch<AppDispatch>();
  const componentId = useScreenId();
  const [isStarting, start] = useWork(() =>
    dispatch(manageLeg({ componentId, part: 'everything', ...codes })),
  );
  return (
    <ButtonGeneral isLoading={isStarting} onPress={start} requireInternet size="big">
      {t('NATIVE_HOME_MANAGE')}
    </ButtonGeneral>
  );
};
