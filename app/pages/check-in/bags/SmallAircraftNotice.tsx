import { useSelector } from 'react-redux';

import Markdown from '#/components/content/markdown/Markdown';
import { Notice } from '#/components/page/Notice';
import { useTranslations } from '#/components/text';
import { getStorefrontData } from '#/store/sessionSelectors';

/**
 * Says that bags may weigh less at airports with small aircraft. Each market can turn it on or off.
 */
export const SmallAircraftNotice = ({ isManageBooking }: { isManageBooking: boolean }) => {
  const t = useTranslations();
  const market = useSelector(getStorefrontData);
  if (!market?.[isManageBooking ? 'bannerBaggage20KgMYB' : 'bannerBaggage20KgCKI']) return null;
  return (
    <Notice>
      <Markdown>{t('NATIVE_BKN_APP_BOX_20KGAIRPORTS_NOTAVAILABLE')}</Markdown>
    </Notice>
  );
};
