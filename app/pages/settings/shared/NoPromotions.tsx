import { useDispatch, useSelector } from 'react-redux';

import { Failed } from '#/components/page/Failed';
import { LoadingIndicator } from '#/components/page/LoadingIndicator';
import { PageMessage } from '#/components/page/PageMessage';
import { useTexts } from '#/components/text';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { refreshPromotions } from '#/store/refreshPromotions';

/** Stands in place of promotions: there are none, or they could not be had and can be asked for again. */
export const NoPromotions = () => {
  const t = useTexts();
  const dispatch = useDispatch<AppDispatch>();
  const isLoading = useSelector(({ promotions }: RootState) => promotions.loading);
  const hasLoaded = useSelector(({ promotions }: RootState) => promotions.requestSuccessful);
  if (isLoading) return <LoadingIndicator />;
  if (hasLoaded) return <PageMessage title={t('NATIVE_PROMOTIONS_NO_CONTENT')} />;
  return <Failed onRetry={() => dispatch(refreshPromotions())} />;
};
