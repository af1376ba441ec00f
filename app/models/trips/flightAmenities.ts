import type { AmenityFeature } from './amenityFeatureMap';

const feature = (copyID: string, icon: string): AmenityFeature => ({
  copyID: `AMENITY_${copyID}`,
  icon,
});

const breakfast = feature('BREAKFAST', 'SILVERWARE');
const hotBreakfast = feature('HOT_BREAKFAST', 'SILVERWARE');
const hotDish = feature('PREMIUM_HOT_BREAKFAST', 'SILVERWARE');
const premiumMeal = feature('PREMIUM_MEAL', 'SILVERWARE');
const premiumDrinks = feature('PREMIUM_ALCOHOLIC_BEVERAGES', 'PREMIUM_ALCOHOL');
const premiumSnack = feature('PREMIUM_SNACK', 'PREMIUM_APPLE');
const screen = (inches: number) => feature(`PERSONAL_ENTERTAINMENT_${inches}`, 'SCREEN');

/** What the flight of a trip offers on board, by the code that the airline sends. A search names meals more exactly. */
export const FLIGHT_AMENITIES: Readonly<Record<string, AmenityFeature | undefined>> = {
  AC: feature('110_POWER_OUTLET', 'POWER_CORD'),
  AD: feature('ALCOHOLIC_BEVERAGES', 'ALCOHOL'),
  ADP: premiumDrinks,
  QVS: feature('STREAMING', 'STREAMING'),
  AU: feature('AUDIO_SYSTEM', 'AUDIO'),
  B: breakfast,
  BC: premiumDrinks,
  BP: breakfast,
  BTL: feature('BLUETOOTH', 'BLUETOOTH'),
  FB: feature('FLAT_BED', 'FLAT_BED'),
  FM: feature('FREE_MESSAGING', 'MESSAGING'),
  HB: hotBreakfast,
  HC: hotDish,
  HBP: hotBreakfast,
  HCP: hotDish,
  LI: premiumDrinks,
  OC: feature('MEAL', 'SANDWICH'),
  OCP: premiumMeal,
  OHV: feature('OVER_HEAD_VIDEO', 'PROJECTOR'),
  PL: feature('ALTIVA_LIGHT_SEAT', 'ALTIVA_LIGHT_MIDDLE_ROW'),
  PS9: screen(9),
  PS10: feature('SCREEN_10INCH', 'SCREEN'),
  PS11: screen(11),
  PS13: screen(13),
  PS15: screen(15),
  PS16: screen(16),
  PS18: screen(18),
  R: premiumSnack,
  RC: premiumSnack,
  SC: premiumMeal,
  SD: feature('SOFT_DRINKS', 'SOFT_DRINK'),
  SDP: premiumDrinks,
  SKP: feature('SKY_PRIORITY', 'SKY_PRIORITY'),
  SN: feature('SNACK', 'APPLE'),
  SNP: premiumSnack,
  USB: feature('USB_POWER_OUTLET', 'USB'),
  WF: feature('WIFI', 'WIFI'),
  WS: feature('WIDE_SEAT', 'WIDE_SEAR'),
  XB: feature('EXTRA_BAG', 'EXTRA_BAG'),
};
