import { useDispatch, useSelector } from 'react-redux';

import { EmptyPage } from '#/components/page/empty-page';
import { LoadingIndicator } from '#/components/page/loading-indicator';
import { useTexts } from '#/components/text';
import { ScreenFailure } from '#/config/startup/ScreenFallbacks';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { refreshPromotions } from '#/store/refreshPromotions';

/** Stands in place of promotions: there are none, or they could not be had and can be asked for again. */
export const NoPromotions = ({ componentId }: { componentId: string }) => {
  const t = useTexts();
  const dispatch = useDispatch<AppDispatch>();
  const { loading, requestSuccessful } = useSelector(({ promotions }: RootState) => promotions);
  if (loading) return <LoadingIndicator />;
  if (requestSuccessful) {
    return <EmptyPage text={t('NATIVE_PROMOTIONS_NO_CONTENT')} />;
  }
  return (
    <ScreenFailure componentId={componentId} onRetry={() => void dispatch(refreshPromotions())} />
  );
};
