import { useDispatch, useSelector } from 'react-redux';

import { LoadError } from '#/components/page/LoadError';
import { LoadingIndicator } from '#/components/page/LoadingIndicator';
import { PageMessage } from '#/components/page/PageMessage';
import { useTranslations } from '#/components/text';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { refreshPromotions } from '#/store/content/refreshPromotions';

export const PromotionsPlaceholder = () => {
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const isLoading = useSelector(({ promotions }: RootState) => promotions.loading);
  const hasLoaded = useSelector(({ promotions }: RootState) => promotions.requestSuccessful);
  if (isLoading) return <LoadingIndicator />;
  if (hasLoaded) return <PageMessage title={t('NATIVE_PROMOTIONS_NO_CONTENT')} />;
  return <LoadError onRetry={() => dispatch(refreshPromotions())} />;
};
