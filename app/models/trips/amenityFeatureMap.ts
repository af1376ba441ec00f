export interface AmenityFeature {
  /** Key of the text that names the amenity. */
  copyID: string;
  icon: string;
}

/** Keys are the amenity codes of the server. The app does not show any other amenity. */
export const AMENITY_FEATURE_MAP: Readonly<Record<string, AmenityFeature | undefined>> = {
  BP: { copyID: 'AMENITY_PREMIUM_BREAKFAST', icon: 'PREMIUM_SILVERWARE' },
  HBP: { copyID: 'AMENITY_PREMIUM_HOT_BREAKFAST', icon: 'PREMIUM_SILVERWARE' },
  HCP: { copyID: 'AMENITY_PREMIUM_HOT_MEAL', icon: 'PREMIUM_SILVERWARE' },
  OCP: { copyID: 'AMENITY_PREMIUM_MEAL', icon: 'PREMIUM_SANDWICH' },
  SNP: { copyID: 'AMENITY_PREMIUM_SNACK', icon: 'PREMIUM_APPLE' },
  SD: { copyID: 'AMENITY_SOFT_DRINKS', icon: 'SOFT_DRINK' },
  ADP: { copyID: 'AMENITY_PREMIUM_ALCOHOLIC_BEVERAGES', icon: 'PREMIUM_ALCOHOL' },
  B: { copyID: 'AMENITY_BREAKFAST', icon: 'SILVERWARE' },
  HB: { copyID: 'AMENITY_HOT_BREAKFAST', icon: 'SILVERWARE' },
  HC: { copyID: 'AMENITY_HOT_MEAL', icon: 'SILVERWARE' },
  OC: { copyID: 'AMENITY_MEAL', icon: 'SANDWICH' },
  SN: { copyID: 'AMENITY_SNACK', icon: 'APPLE' },
  AD: { copyID: 'AMENITY_ALCOHOLIC_BEVERAGES', icon: 'ALCOHOL' },
  SKP: { copyID: 'AMENITY_SKY_PRIORITY', icon: 'SKY_PRIORITY' },
  AC: { copyID: 'AMENITY_110_POWER_OUTLET', icon: 'POWER_CORD' },
  USB: { copyID: 'AMENITY_USB_POWER_OUTLET', icon: 'USB' },
  AU: { copyID: 'AMENITY_AUDIO_SYSTEM', icon: 'AUDIO' },
  PS15: { copyID: 'AMENITY_PERSONAL_ENTERTAINMENT_15', icon: 'SCREEN' },
  PS13: { copyID: 'AMENITY_PERSONAL_ENTERTAINMENT_13', icon: 'SCREEN' },
  OHV: { copyID: 'AMENITY_OVER_HEAD_VIDEO', icon: 'PROJECTOR' },
  FB: { copyID: 'AMENITY_FLAT_BED', icon: 'FLAT_BED' },
  XB: { copyID: 'AMENITY_EXTRA_BAG', icon: 'EXTRA_BAG' },
  WS: { copyID: 'AMENITY_WIDE_SEAT', icon: 'WIDE_SEAR' },
  PS9: { copyID: 'AMENITY_PERSONAL_ENTERTAINMENT_9', icon: 'SCREEN' },
  PS11: { copyID: 'AMENITY_PERSONAL_ENTERTAINMENT_11', icon: 'SCREEN' },
  PS16: { copyID: 'AMENITY_PERSONAL_ENTERTAINMENT_16', icon: 'SCREEN' },
  PS18: { copyID: 'AMENITY_PERSONAL_ENTERTAINMENT_18', icon: 'SCREEN' },
  WF: { copyID: 'AMENITY_WIFI', icon: 'WIFI' },
  ME: { copyID: 'AMENITY_MOBILE_ENTERTAINMENT', icon: 'MOBILE_ENTERTAINMENT' },
  CR: { copyID: 'AMENITY_CROWN', icon: 'CROWN' },
  S: { copyID: 'AMENITY_SEAT_FULL', icon: 'SEAT_FULL' },
  SR: { copyID: 'AMENITY_SEAT_FULL_RECLINE', icon: 'SEAT_FULL_RECLINE' },
  FM: { copyID: 'AMENITY_FREE_MESSAGING', icon: 'MESSAGING' },
  QVS: { copyID: 'AMENITY_STREAMING', icon: 'STREAMING' },
  PS10: { copyID: 'AMENITY_SCREEN_10INCH', icon: 'SCREEN' },
  BTL: { copyID: 'AMENITY_BLUETOOTH', icon: 'BLUETOOTH' },
  PL: { copyID: 'AMENITY_ALTIVA_LIGHT_SEAT', icon: 'ALTIVA_LIGHT_MIDDLE_ROW' },
};
