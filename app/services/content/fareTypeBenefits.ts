import TranslateManager from '#/config/TranslateManager';
import {
  BrandedFareFlexTypesBenefitsMap,
  BrandedFareTypesBenefitsMap,
} from '#/models/booking/brandedFares';
import type { ByFareType } from '#/models/booking/fareTypes';

import type { FareBenefit, FareBenefits } from './fareBenefits';
import { addBaseUrlToRoute } from './imageUrls';

/** Benefits by fare type. A fare and its flexible variant have the same ones. */
export type FareTypeBenefits = ByFareType<FareBenefits>;

interface Route {
  /** Names of the countries at both ends, in Spanish or English. */
  from?: string;
  to?: string;
  language: string;
}

const MEXICO = ['México', 'Mexico'];
const USA = ['Estados Unidos', 'United States'];

const isIn = (country: string | undefined, names: string[]) => names.includes(country ?? '');

/** Between Mexico and the USA, the rules for changes depend on the country of departure. */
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
      description: 'You only pay the fare difference.',
    },
  },
};

const ICONS = '/sites/default/files/model_m38_family_tax_benefit';
const CHANGE_ICONS = {
  fromMexico: `${ICONS}/2022-10/1_cambios_1.svg`,
  fromUsa: `${ICONS}/2021-12/primer-cambio-clasica_7.svg`,
};

function createChangeRulesAdapter({ from, to, language }: Route) {
  const origin = isIn(from, MEXICO) ? 'fromMexico' : 'fromUsa';
  const isCrossing = origin === 'fromMexico' ? isIn(to, USA) : isIn(from, USA) && isIn(to, MEXICO);
  const texts = CHANGES[language === 'en' ? 'en' : 'es'];
  const names = [texts.fromMexico.name, texts.fromUsa.name];
  const changeRule = { ...texts[origin], icon: addBaseUrlToRoute(CHANGE_ICONS[origin]) };

  const adaptBenefits = (benefits: FareBenefit[]): FareBenefit[] => {
    const changeBenefit = benefits.find(({ name }) => names.includes(name));
    return benefits.map((benefit) => {
      if (benefit !== changeBenefit) return benefit;
      // The airline's description can name the fee, or say that the fare allows no changes.
      const isSameRule = benefit.name === changeRule.name && benefit.description;
      const { description } = isSameRule || !benefit.isAvailable ? benefit : changeRule;
      return { ...benefit, ...changeRule, description };
    });
  };
  return (fare: FareBenefits): FareBenefits =>
    isCrossing
      ? {
          ...fare,
          benefits: adaptBenefits(fare.benefits),
          plainConditions: fare.plainConditions && {
            ...fare.plainConditions,
            benefits: adaptBenefits(fare.plainConditions.benefits),
          },
          mixedCabin: fare.mixedCabin && {
            ...fare.mixedCabin,
            benefits: adaptBenefits(fare.mixedCabin.benefits),
          },
          altivaLight: fare.altivaLight && {
            ...fare.altivaLight,
            benefits: adaptBenefits(fare.altivaLight.benefits),
          },
        }
      : fare;
}

const insertAsThird = <Item>(list: readonly Item[], item: Item): Item[] => [
  ...list.slice(0, 2),
  item,
  ...list.slice(2),
];

const EXTRA_TEXT_PREFIX = 'NATIVE_BOOKING_FLIGHT_SEARCH_RESULT_BASIC_FARE_ADITIONAL_BENEFIT';

/**
 * Adds a benefit of the basic fare that the content service's list lacks, at the third position.
 */
function addExtra(fare: FareBenefits, icon: string): FareBenefits {
  const title = TranslateManager.get(`${EXTRA_TEXT_PREFIX}_TITLE`);
  const extra: FareBenefit = {
    icon,
    name: TranslateManager.get(`${EXTRA_TEXT_PREFIX}_NAME`),
    description: title,
    isAvailable: true,
    isAltivaLight: false,
    isAltivaOne: false,
    tooltip: {
      titles: [title],
      text: '',
      note: TranslateManager.get(`${EXTRA_TEXT_PREFIX}_TOOLTIP_CONTENT`),
      image: '',
    },
  };
  return {
    ...fare,
    benefits: insertAsThird(fare.benefits, extra),
    icons: insertAsThird(fare.icons, icon),
  };
}

export function toFareTypeBenefits(fares: readonly FareBenefits[], route: Route): FareTypeBenefits {
  const extraIcon = fares[0]?.extraIcon;
  const adaptToRoute = createChangeRulesAdapter(route);
  return Object.fromEntries(
    fares.flatMap((fare) => {
      const isBasic = fare.fareID === 'BASICA';
      const benefits = adaptToRoute(isBasic && extraIcon ? addExtra(fare, extraIcon) : fare);
      return [BrandedFareTypesBenefitsMap, BrandedFareFlexTypesBenefitsMap]
        .map((codes) => codes[fare.fareID])
        .filter((code) => code !== undefined)
        .map((code) => [code, benefits]);
    }),
  );
}
