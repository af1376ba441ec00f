/**
 * Defines the colours as one flat table, with a way back from value to name. `translucent` makes
 * an rgba string from a hex colour and a percentage: ink at 30 becomes `rgba(12, 31, 63, 0.3)`.
 * The base tones feed the themed groups, the groups are spread into `colors`, and the type and
 * both lookups at the end derive from that. A new colour therefore only has to be added to a
 * group.
 */
const translucent = (hex: string, opacity: number): string => {
  // Position 0 holds the hash sign, so the channels start at 1, 3 and 5. Only the six-digit form
  // fits; a short form such as `#FFF` would be cut in the wrong places.
  const channel = (start: number) => parseInt(hex.slice(start, start + 2), 16);
  return `rgba(${channel(1)}, ${channel(3)}, ${channel(5)}, ${opacity / 100})`;
};

/**
 * These tones are shared by several groups; changing one changes each name and each translucent
 * shade built on it.
 */
const ink = '#0C1F3F';
const darkInk = '#081730';
const deepBlue = '#17408B';
/**
 * Reaches furthest across the groups: it is behind `QV_LIGHT_BLUE`, `QV_LIGHT_BLUE_ALT`,
 * `QV_MEDIUM_BLUE_ALT` and `Link_Blue_A11y`, besides several translucent shades.
 */
const sky = '#0B6BBF';
const action = '#CF2640';
const good = '#12784A';
const late = '#B45309';
const premium = '#6B3FA0';
const quietText = '#5B6779';
const line = '#DDE3EC';
const background = '#F4F6FA';
const ice = '#E6F1FB';
const black = '#000000';
const white = '#FFFFFF';

/**
 * The number in an `ALPHA` name is the opacity in percent, so `QV_GREEN_ALPHA_05` is `rgba(18,
 * 120, 74, 0.05)`. Keep name and argument in step.
 */
const brand = {
  QV_BLUE: '#0E57A6',
  QV_BLUE_TAG: '#D6E8F8',
  QV_BRAND_BLUE: ink,
  QV_BRAND_BLUE_ALPHA_30: translucent(ink, 30),
  QV_BRAND_BLUE_ALPHA_50: translucent(ink, 50),
  QV_BRAND_BLUE_WHITE: '#F0F4FA',
  QV_BRAND_DARK_BLUE: darkInk,
  QV_BRAND_DARK_BLUE_ALPHA_70: translucent(darkInk, 70),
  QV_CREAM: '#FFF3EA',
  QV_DARK_BLUE: '#102F66',
  QV_DARK_BLUE_SEATS: '#14294F',
  QV_DARK_PURPLE: '#43246B',
  QV_GRAY: '#6A7688',
  QV_GREEN: good,
  QV_GREEN_ALPHA_05: translucent(good, 5),
  QV_GREEN_ALPHA_10: translucent(good, 10),
  QV_GREEN_ALPHA_20: translucent(good, 20),
  QV_GREEN_ALPHA_40: translucent(good, 40),
  QV_GREEN_ALPHA_80: translucent(good, 80),
  QV_GREY: '#647084',
  QV_LIGHTER_BLUE: '#EDF5FC',
  QV_LIGHTER_GRAY: '#E9EDF3',
  QV_LIGHT_BLUE: sky,
  QV_LIGHT_BLUE_ALPHA_10: translucent(sky, 10),
  QV_LIGHT_BLUE_ALPHA_20: translucent(sky, 20),
  QV_LIGHT_BLUE_ALPHA_30: translucent(sky, 30),
  QV_LIGHT_BLUE_ALT: sky,
  QV_LIGHT_BLUE_ALT_LIGHTER: '#A9CEEE',
  QV_LIGHT_BLUE_ULTRA: ice,
  QV_LIGHT_GRAY: '#CBD3DF',
  QV_LIGHT_GREEN: '#E2F3EA',
  QV_MEDIUM_BLUE: deepBlue,
  QV_MEDIUM_BLUE_ALT: sky,
  QV_ORANGE: late,
  QV_PURPLE: premium,
  QV_PURPLE_ALPHA_30: translucent(premium, 30),
  QV_RED: action,
  QV_RED_ALPHA_40: translucent(action, 40),
  QV_RED_HOVER: '#AE1D34',
  QV_SKY_BLUE: '#3F7FC4',
  QV_SNOW_GRAY: '#FAFBFD',
  QV_TEAL: '#0D7377',
  QV_YELLOW: '#FFD9A3',
  QV_YELLOW_DARK: '#8F5F00',
} as const;

/**
 * `TRANSPARENT` and `TRANSPARENTRR` both show nothing, but the keyword stands for black without
 * opacity and the other is white without opacity, which can matter where colours blend. `WHITE`
 * and `white` are two keys for one value.
 */
const neutrals = {
  BLACK: black,
  BLACK_10_ALPHA: translucent(black, 10),
  BLACK_40_ALPHA: translucent(black, 40),
  BLACK_50_ALPHA: translucent(black, 50),
  BLACK_60_ALPHA: translucent(black, 60),
  BLACK_70_ALPHA: translucent(black, 70),
  BLACK_90_ALPHA: translucent(black, 90),
  GREY: quietText,
  GREY_ALPHA_10: translucent(quietText, 10),
  GREY_ALPHA_30: translucent(quietText, 30),
  GREY_ALPHA_50: translucent(quietText, 50),
  GREY_ALPHA_70: translucent(quietText, 70),
  GREY_BACKGROUND: background,
  GREY_BACKGROUND_10: '#EEF1F6',
  GREY_BLUE: '#F1F6FB',
  GREY_BLUE_DARK: '#D3DCE8',
  GREY_BLUE_LIGHT: '#E8EEF5',
  GREY_LIGHT: '#C3CBD8',
  GREY_LIGHTER: '#F8F9FC',
  GREY_LIGHT_EXTRA: line,
  GREY_MEDIUM: '#9AA5B5',
  TRANSPARENT: 'transparent',
  TRANSPARENTRR: 'rgba(255, 255, 255, 0)',
  WHITE: white,
  WHITE_10_ALPHA: translucent(white, 10),
  WHITE_30_ALPHA: translucent(white, 30),
  WHITE_50_ALPHA: translucent(white, 50),
  WHITE_60_ALPHA: translucent(white, 60),
  WHITE_80_ALPHA: translucent(white, 80),
  WHITE_90_ALPHA: translucent(white, 90),
  grey_01: '#4A5568',
  white,
} as const;

/**
 * The spelling `APHA` is part of two keys, and through `ColorKey` part of the type, so a change
 * has to reach the users of those names.
 */
const others = {
  BLUE_40_ALPHA: translucent(deepBlue, 40),
  BLUE_LIGHT_05_APHA: translucent(sky, 5),
  BLUE_LIGHT_15_APHA: translucent(sky, 15),
  BLUE_SECONDARY: '#1A5FAE',
  LAVENDER_BLUSH: '#FDF0F2',
  LAYOVER_PINK: '#FCE9EC',
  Link_Blue_A11y: sky,
  OCEAN_BOAT_BLUE: '#0A5EA8',
  PALE_PINK: '#F6CBD2',
  TUFTS_BLUE: '#5B97D1',
  TURQUESA_HOVER: '#4A8FD6',
  blue_01: '#0A63B1',
} as const;

/**
 * Only `FARE_ALTIVA` follows a base tone; the other fare colours are fixed values and stay as they
 * are when the tones above change.
 */
const fares = {
  FARE_ALL_DISCOUNT: '#B32036',
  FARE_ALTIVA: premium,
  FARE_ALTIVA_BACKGROUND: '#F4EFFA',
  FARE_ALTIVA_BGCOLOR: '#EDE5F6',
  FARE_ALTIVA_BLUE: '#4F2D86',
  FARE_ALTIVA_LIGHT_BACKGROUND: '#F7F1FB',
  FARE_ALTIVA_LIGHT_BGCOLOR: '#F1EAF8',
  FARE_ALTIVA_LINE_COLOR: '#B79BD6',
  FARE_ALTIVA_PURPLE: '#7C4DB3',
  FARE_ALTIVA_PURPLE_TAG: '#E6DAF3',
  FARE_ALTIVA_TEXT_COLOR: '#5A3490',
  FARE_ALTIVA_WEIGHT: '#63399A',
  FARE_AMENITY_TEXT: '#47556B',
  FARE_BASIC: '#4F6C8F',
  FARE_BASIC_BACKGROUND: '#F5F7FA',
  FARE_BASIC_BGCOLOR: '#E9EEF4',
  FARE_BASIC_LINE_COLOR: '#A9B8CB',
  FARE_BASIC_TEXT_COLOR: '#3F5672',
  FARE_BASIC_WEIGHT: '#4A6586',
  FARE_ZIV_BG_COLOR: '#E4EDF7',
  FARE_CLASSIC: '#2F6DB0',
  FARE_CLASSIC_BACKGROUND: '#F0F6FC',
  FARE_CLASSIC_BGCOLOR: '#E0EDF9',
  FARE_CLASSIC_BLUE: '#0D5FAB',
  FARE_CLASSIC_LINE_COLOR: '#8DB8E0',
  FARE_CLASSIC_TEXT_COLOR: '#0F5799',
  FARE_CLASSIC_WEIGHT: '#2565A6',
  FARE_CONFORT: '#3B4FA5',
  FARE_FLEXIBLE: '#14714C',
  FARE_FLEX_DETAILS_TEXT_COLOR: '#106B47',
  FARE_FLEX_TEXT: '#106B47',
  FARE_DAZAVI_BGCOLOR: '#DFE7F6',
  FARE_DAZAVI_LINE_COLOR: '#8CA3D3',
  FARE_DAZAVI_TEXT_COLOR: '#1B468F',
  FARE_QV_PLUS: '#1D4A9C',
  FARE_QV_PLUS_BACKGROUND: '#EEF2FB',
  FARE_QV_PLUS_BLUE: '#163D84',
  FARE_QV_PLUS_WEIGHT: '#1A4490',
  FLEXIBLE_UPSELL: '#0F6643',
} as const;

/**
 * `BENEFIT_LIGHT_GOLD_COLOR` holds the purple `premium` tone despite its name.
 */
const upgrades = {
  ALTIVA_LIGHT_BENEFIT: '#63399A',
  ALTIVA_UPGRADE: '#603797',
  ALTIVA_UPGRADE_BORDER: '#CDB8E4',
  ALTIVA_UPGRADE_DARK: '#3B2063',
  ALTIVA_UPGRADE_LIGHT: '#F1EAF8',
  BENEFIT_LIGHT_BLUE_BACKGROUND: '#EAF3FB',
  BENEFIT_LIGHT_BLUE_BORDER: '#BCD8F0',
  BENEFIT_LIGHT_GOLD_COLOR: premium,
} as const;

const extras = {
  ANCILLARY_LIGHT_BLUE: '#1B6FBB',
  ANCILLARY_MEDIUM_BLUE: '#15529F',
  ANCILLARY_MEDIUM_LIGHT_BLUE: '#1861AD',
  ZIV_DOWNLOAD_BTN: '#0C66B5',
  ZIV_LIGHT_GREY: '#F2F4F8',
  ZIV_PURPLE_DARK: '#4A2A78',
  ZIV_PURPLE_LIGHT: '#7246A8',
  ZIV_QR_ERROR_BG: '#FBEBED',
  TRAVEL_INSURANCE_UMBRELLA: '#E3F0EC',
} as const;

const inputs = {
  INPUT_PLACEHOLDER_ANDROID: '#667286',
  INPUT_PLACEHOLDER_IOS: '#677387',
} as const;

/**
 * These short names end up beside all others in `colors`, so `GOLD` there means this header
 * colour.
 */
const memberHeaders = {
  CLASSIC: '#1A4C96',
  GOLD: '#86692B',
  PLATINUM: '#4B586B',
  DUVERAZI: '#2A2F3A',
  VISA_CLASSIC: '#3E5C86',
  VISA_PLATINUM: '#46546A',
  VISA_INFINITE: '#1B2433',
  AMEX_GREEN: '#1C6650',
  AMEX_GOLD: '#A2533D',
  AMEX_PLATINUM: '#51606F',
} as const;

/**
 * On equal keys the later group would win without an error, so a new name must be unique across
 * the groups.
 */
export const colors = {
  ...brand,
  ...neutrals,
  ...others,
  ...fares,
  ...upgrades,
  ...extras,
  ...inputs,
  ...memberHeaders,
} as const;

export type ColorKey = keyof typeof colors;

/**
 * Several names can share a value, and the last one in the order of `colors` wins: `#FFFFFF` leads
 * to `white`, not `WHITE`. The way back may thus give another name than the one a colour came
 * from, though with the same value.
 */
export const colorsKeyMap: Readonly<Record<string, ColorKey>> = Object.fromEntries(
  (Object.keys(colors) as ColorKey[]).map((key) => [colors[key], key]),
);

/**
 * Case matters, and inherited names such as `toString` do not count.
 */
export const isColorKey = (text: string): text is ColorKey => Object.hasOwn(colors, text);
