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
  /** Where the pages stand between two rests. */
  position: Animated.Value;
  pages: readonly HomePage[];
  index: number;
  onPress: (index: number) => void;
}

/**
 * Names the pages of Home and leads to them. Who takes the same way twice tells them apart by the day, or the time, or
 * by the reservation: friends on one flight may have booked apart.
 */
export const HomeTabs = ({ pages, index, position, onPress }: Props) => {
  const t = useTranslations();
  const { storefront, language } = useConfig();
  const dayFormat = DAY_NUMBER_MONTH[storefront];
  const nameTrip = ({ leg, pnr }: TimedLeg): string[] => {
    const way = `${leg.departureAirportCode} → ${leg.arrivalAirportCode}`;
    const date = leg.departureDateTime;
    const day = date?.locale(language).format(dayFormat);
    const time = handleFormat({ date, storefront, language });
    return [way, ...[day, time, pnr.pnrCode].map((detail) => `${way} · ${detail}`)];
  };
  const tripNames = pages.flatMap((page) => (page.kind === 'trip' ? nameTrip(page) : []));
  const isOnly = (name: string) => tripNames.indexOf(name) === tripNames.lastIndexOf(name);
  const nameOf = (page: HomePage): string => {
    if (page.kind === 'promotions') return t('NATIVE_APP_BKN_FOR_YOU');
    if (page.kind === 'benefits') return t(getCardBenefits(page.card).title);
    return nameTrip(page).find(isOnly) ?? '';
  };
  return (
    <PageTabs
      pages={pages.map((page) => ({
        key: page.key,
        name: nameOf(page),
        image: page.kind === 'promotions' ? 'HOME_FOR_YOU' : undefined,
      }))}
      {...{ index, position, onPress }}
    />
  );
};
