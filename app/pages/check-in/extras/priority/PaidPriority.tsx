import { IconPRBB } from '#/components/controls/svg-icons';
import { useTranslations } from '#/components/text';
import type { AncillaryUIModel } from '#/models/cart/AncillaryUIModel';

import { ExtraCardLayout, ExtraStatus } from '../ExtraCardLayout';
import { PriorityBenefits } from './PriorityBenefits';

export const PaidPriority = ({ product }: { product: AncillaryUIModel }) => {
  const t = useTranslations();
  return (
    <ExtraCardLayout
      product={{
        ...product,
        headline: t('NATIVE_CKI_APP_PRI_TITLE'),
        subtitle: t('NATIVE_CKI_APP_PRI_DESC'),
      }}
      titleIcon={<IconPRBB />}
    >
      <PriorityBenefits
        title={t('NATIVE_CKI_APP_PRI_DET')}
        benefits={[
          t('NATIVE_CKI_APP_PRI_DET_ONE'),
          t('NATIVE_CKI_APP_PRI_DET_TWO'),
          t('NATIVE_CKI_APP_PRI_DET_THREE'),
        ]}
      />
      <ExtraStatus>{t('NATIVE_CKI_APP_PRI_PAID')}</ExtraStatus>
    </ExtraCardLayout>
  );
};
