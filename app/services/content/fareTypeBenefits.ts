import TranslateManager from '#/config/TranslateManager';
import {
  BrandedFareFlexTypesBenefitsMap,
  BrandedFareTypesBenefitsMap,
} from '#/models/booking/brandedFares';
import type { ByFareType } from '#/models/booking/fareTypes';

import type { FareBenefit, FareBenefits } from './fareBenefits';
import { addBaseUrlToRoute } from './imageUrls';

/** What each fare of a search offers; a fare and its flexible form share it. */
export type FareTypeBenefits = ByFareType<FareBenefits>;

interface Route {
  /** The countries of its two ends, in either language. */
  from?: string;
  to?: string;
  language: string;
}

const MEXICO = ['México', 'Mexico'];
const USA = ['Estados Unidos', 'United States'];

const isIn = (country: string | undefined, names: string[]) => names.includes(country ?? '');

/** Between Mexico and the USA the right to change follows the country where the trip begins. */
const CHANGES = {
  es: {
    fromMexico: { name: 'Cambios permitidos', description: 'Con costo, o sin cargo con Flex.' },
    fromUsa: {
      name: 'Primer cambio sin costo',
      description: 'Solo pagas la diferencia de tarifa.',
    },
  },
  en: {
    fromMexico: { name: 'Changes allowed', description: 'For a fee; no fee with Flex.' },
    fromUsa: {
      name: 'First change cost-free',
      description: 'You only pay the difference in fare.',
    },
  },
};

const ICONS = '/sites/default/files/model_m38_family_tax_benefit';
const CHANGE_ICONS = {
  fromMexico: `${ICONS}/2022-10/1_cambios_1.svg`,
  fromUsa: `${ICONS}/2021-12/primer-cambio-clasica_7.svg`,
};

function createChangeRulesAdapter({ from, to, language }: Route) {
  const begin = isIn(from, MEXICO) ? 'fromMexico' : 'fromUsa';
  const isCrossing = begin === 'fromMexico' ? isIn(to, USA) : isIn(from, USA) && isIn(to, MEXICO);
  const texts = CHANGES[language === 'en' ? 'en' : 'es'];
  const names = [texts.fromMexico.name, texts.fromUsa.name];
  const fitting = { ...texts[begin], icon: addBaseUrlToRoute(CHANGE_ICONS[begin]) };

  const fit = (benefits: FareBenefit[]): FareBenefit[] => {
    const found = benefits.find(({ name }) => names.includes(name));
    return benefits.map((benefit) => {
      if (benefit !== found) return benefit;
      // A fare that allows no changes goes on saying so.
      const { description } = benefit.isAvailable ? fitting : benefit;
      return { ...benefit, ...fitting, description };
    });
  };
  return (fare: FareBenefits): FareBenefits =>
    isCrossing
      ? {
          ...fare,
          benefits: fit(fare.benefits),
          plainConditions: fare.plainConditions && {
            ...fare.plainConditions,
            benefits: fit(fare.plainConditions.benefits),
          },
          mixedCabin: fare.mixedCabin && {
            ...fare.mixedCabin,
            benefits: fit(fare.mixedCabin.benefits),
          },
          altivaLight: fare.altivaLight && {
            ...fare.altivaLight,
            benefits: fit(fare.altivaLight.benefits),
          },
        }
      : fare;
}

const putThird = <Item>(list: readonly Item[], item: Item): Item[] => [
  ...list.slice(0, 2),
  item,
  ...list.slice(2),
];

const EXTRA = 'NATIVE_BOOKING_FLIGHT_SEARCH_RESULT_BASIC_FARE_ADITIONAL_BENEFIT';

/** The basic fare has one thing more than its own list tells, in the third place. */
function addExtra(fare: FareBenefits, icon: string): FareBenefits {
  const title = TranslateManager.get(`${EXTRA}_TITLE`);
  const extra: FareBenefit = {
    icon,
    name: TranslateManager.get(`${EXTRA}_NAME`),
    description: title,
    isAvailable: true,
    isAltivaLight: false,
    isAltivaOne: false,
    tooltip: {
      titles: [title],
      text: '',
      note: TranslateManager.get(`${EXTRA}_TOOLTIP_CONTENT`),
      image: '',
    },
  };
  return {
    ...fare,
    benefits: putThird(fare.benefits, extra),
    icons: putThird(fare.icons, icon),
  };
}

/** The benefits of each fare on a route, out of what the content service has answered. */
export function toFareTypeBenefits(fares: readonly FareBenefits[], route: Route): FareTypeBenefits {
  const extraIcon = fares[0]?.extraIcon;
  const fit = createChangeRulesAdapter(route);
  return Object.fromEntries(
    fares.flatMap((fare) => {
      const isBasic = fare.fareID === 'BASICA';
      const benefits = fit(isBasic && extraIcon ? addExtra(fare, extraIcon) : fare);
      return [BrandedFareTypesBenefitsMap, BrandedFareFlexTypesBenefitsMap]
        .map((codes) => codes[fare.fareID])
        .filter((code) => code !== undefined)
        .map((code) => [code, benefits]);
    }),
  );
}
