import type { Animated } from 'react-native';

import { PageTabs } from '#/components/layout/pager';
import { useTexts } from '#/components/text';
import { handleFormat } from '#/config/dates';
import { DAY_NUMBER_MONTH } from '#/models/cart/dateFormats';
import { useConfig } from '#/store/storeHooks';

import { getCardBenefits } from './benefits/benefits';
import type { HomePage } from './pages';

interface Props {
  /** Where the pages stand between two rests. */
  position: Animated.Value;
  pages: readonly HomePage[];
  index: number;
  onPress: (index: number) => void;
}

const nameWay = (page: HomePage): string =>
  page.kind === 'trip' ? `${page.leg.departureAirportCode} → ${page.leg.arrivalAirportCode}` : '';

/** Names the pages of Home and leads to them. Who takes the same way twice tells them apart by the day, or the time. */
export const HomeTabs = ({ pages, index, position, onPress }: Props) => {
  const t = useTexts();
  const { storefront, language } = useConfig();
  const ways = pages.map(nameWay);
  const dayFormat = DAY_NUMBER_MONTH[storefront];
  const days = pages.map((page, place) =>
    page.kind === 'trip'
      ? `${ways[place]} · ${page.leg.departureDateTime?.locale(language).format(dayFormat)}`
      : '',
  );
  const nameOf = (page: HomePage, place: number): string => {
    if (page.kind === 'promotions') return t('NATIVE_APP_BKN_FOR_YOU');
    if (page.kind === 'benefits') return t(getCardBenefits(page.card).title);
    const isOnly = (names: readonly string[]) =>
      names.indexOf(names[place]!) === names.lastIndexOf(names[place]!);
    if (isOnly(ways)) return ways[place]!;
    if (isOnly(days)) return days[place]!;
    const date = page.leg.departureDateTime;
    return `${ways[place]} · ${handleFormat({ date, storefront, language })}`;
  };
  return (
    <PageTabs
      pages={pages.map((page, place) => ({
        key: page.key,
        name: nameOf(page, place),
        picture: page.kind === 'promotions' ? 'HOME_FOR_YOU' : undefined,
      }))}
      {...{ index, position, onPress }}
    />
  );
};
