import { PageTabs } from '#/components/layout/pager';
import { useTexts } from '#/components/text';
import { DAY_NUMBER_MONTH } from '#/models/cart/dateFormats';
import { useConfig } from '#/store/storeHooks';

import type { HomePage } from './pages';

interface Props {
  pages: readonly HomePage[];
  index: number;
  onPress: (index: number) => void;
}

const nameWay = (page: HomePage): string =>
  page.kind === 'trip' ? `${page.leg.departureAirportCode} → ${page.leg.arrivalAirportCode}` : '';

/** Names the pages of Home and leads to them. Who takes the same way twice tells them apart by the day. */
export const HomeTabs = ({ pages, index, onPress }: Props) => {
  const t = useTexts();
  const { storefront, language } = useConfig();
  const ways = pages.map(nameWay);
  const nameOf = (page: HomePage): string => {
    if (page.kind === 'promotions') return t('NATIVE_APP_BKN_FOR_YOU');
    if (page.kind === 'benefits') return page.card.trackingName;
    const way = nameWay(page);
    const day = page.leg.departureDateTime?.locale(language).format(DAY_NUMBER_MONTH[storefront]);
    return ways.indexOf(way) === ways.lastIndexOf(way) ? way : `${way} · ${day}`;
  };
  return (
    <PageTabs
      pages={pages.map((page) => ({ key: page.key, name: nameOf(page) }))}
      index={index}
      onPress={onPress}
    />
  );
};
