import type { AmenityFeature } from './amenityFeatureMap';

const createFeature = (copyID: string, icon: string): AmenityFeature => ({
  copyID: `AMENITY_${copyID}`,
  icon,
});

const breakfast = createFeature('BREAKFAST', 'SILVERWARE');
const hotBreakfast = createFeature('HOT_BREAKFAST', 'SILVERWARE');
const hotDish = createFeature('PREMIUM_HOT_BREAKFAST', 'SILVERWARE');
const premiumMeal = createFeature('PREMIUM_MEAL', 'SILVERWARE');
const premiumDrinks = createFeature('PREMIUM_ALCOHOLIC_BEVERAGES', 'PREMIUM_ALCOHOL');
const premiumSnack = createFeature('PREMIUM_SNACK', 'PREMIUM_APPLE');
const screen = (inches: number) => createFeature(`PERSONAL_ENTERTAINMENT_${inches}`, 'SCREEN');

/**
 * Amenities of a booked flight, by the server's code. `AMENITY_FEATURE_MAP`, for flights in a
 * search, names meals more exactly.
 */
export const FLIGHT_AMENITIES: Readonly<Record<string, AmenityFeature | undefined>> = {
  AC: createFeature('110_POWER_OUTLET', 'POWER_CORD'),
  AD: createFeature('ALCOHOLIC_BEVERAGES', 'ALCOHOL'),
  ADP: premiumDrinks,
  QVS: createFeature('STREAMING', 'STREAMING'),
  AU: createFeature('AUDIO_SYSTEM', 'AUDIO'),
  B: breakfast,
  BC: premiumDrinks,
  BP: breakfast,
  BTL: createFeature('BLUETOOTH', 'BLUETOOTH'),
  FB: createFeature('FLAT_BED', 'FLAT_BED'),
  FM: createFeature('FREE_MESSAGING', 'MESSAGING'),
  HB: hotBreakfast,
  HC: hotDish,
  HBP: hotBreakfast,
  HCP: hotDish,
  LI: premiumDrinks,
  OC: createFeature('MEAL', 'SANDWICH'),
  OCP: premiumMeal,
  OHV: createFeature('OVER_HEAD_VIDEO', 'PROJECTOR'),
  PL: createFeature('ALTIVA_LIGHT_SEAT', 'ALTIVA_LIGHT_MIDDLE_ROW'),
  PS9: screen(9),
  PS10: createFeature('SCREEN_10INCH', 'SCREEN'),
  PS11: screen(11),
  PS13: screen(13),
  PS15: screen(15),
  PS16: screen(16),
  PS18: screen(18),
  R: premiumSnack,
  RC: premiumSnack,
  SC: premiumMeal,
  SD: createFeature('SOFT_DRINKS', 'SOFT_DRINK'),
  SDP: premiumDrinks,
  SKP: createFeature('SKY_PRIORITY', 'SKY_PRIORITY'),
  SN: createFeature('SNACK', 'APPLE'),
  SNP: premiumSnack,
  USB: createFeature('USB_POWER_OUTLET', 'USB'),
  WF: createFeature('WIFI', 'WIFI'),
  WS: createFeature('WIDE_SEAT', 'WIDE_SEAR'),
  XB: createFeature('EXTRA_BAG', 'EXTRA_BAG'),
};
