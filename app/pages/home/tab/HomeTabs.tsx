import type { Animated } from 'react-native';

import { PageTabs } from '#/components/layout/pager';
import { useTranslations } from '#/components/text';
import { handleFormat } from '#/config/dates';
import { DAY_NUMBER_MONTH } from '#/models/cart/dateFormats';
import { useConfig } from '#/store/storeHooks';
import type { TimedLeg } from '#/store/trips/legTimes';

import { getCardBenefits } from './benefits/benefits';
import type { HomePage } from './pages';

interface Props {
  position: Animated.Value;
  pages: readonly HomePage[];
  index: number;
  onPress: (index: number) => void;
}

/**
 * Tabs of trips on the same route also show the day, the time, or the reservation code. Friends on
 * one flight may have separate reservations.
 */
export const HomeTabs = ({ pages, index, position, onPress }: Props) => {
  const t = useTranslations();
  const { storefront, language } = useConfig();
  const dayFormat = DAY_NUMBER_MONTH[storefront];
  const getTripNames = ({ leg, pnr }: TimedLeg): string[] => {
    const route = `${leg.departureAirportCode} → ${leg.arrivalAirportCode}`;
    const date = leg.departureDateTime;
    const day = date?.locale(language).format(dayFormat);
    const time = handleFormat({ date, storefront, language });
    return [route, ...[day, time, pnr.pnrCode].map((detail) => `${route} · ${detail}`)];
  };
  const tripNames = pages.flatMap((page) => (page.kind === 'trip' ? getTripNames(page) : []));
  const isUnique = (name: string) => tripNames.indexOf(name) === tripNames.lastIndexOf(name);
  const getPageName = (page: HomePage): string => {
    if (page.kind === 'promotions') return t('NATIVE_APP_BKN_FOR_YOU');
    if (page.kind === 'benefits') return t(getCardBenefits(page.card).title);
    return getTripNames(page).find(isUnique) ?? '';
  };
  return (
    <PageTabs
      pages={pages.map((page) => ({
        key: page.key,
        name: getPageName(page),
        image: page.kind === 'promotions' ? 'HOME_FOR_YOU' : undefined,
      }))}
      {...{ index, position, onPress }}
    />
  );
};
