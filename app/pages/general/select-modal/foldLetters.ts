/** Letters that Unicode does not take apart into a plain letter and its marks, by what they fold to. */
const lettersByBase: Readonly<Record<string, string>> = {
  A: 'ȺⱯ',
  a: 'ɐẚⱥ',
  AA: 'Ꜳ',
  aa: 'ꜳ',
  AE: 'Æ',
  ae: 'æ',
  AO: 'Ꜵ',
  ao: 'ꜵ',
  AU: 'Ꜷ',
  au: 'ꜷ',
  AV: 'ꜸꜺ',
  av: 'ꜹꜻ',
  AY: 'Ꜽ',
  ay: 'ꜽ',
  B: 'ƁƂɃ',
  b: 'ƀƃɓ',
  C: 'ƇȻꜾ',
  c: 'ƈȼↄꜿ',
  D: 'ĐƉƊƋꝹ',
  d: 'đƌɖɗꝺ',
  E: 'ƎƐ',
  e: 'ǝɇɛ',
  F: 'ƑꝻ',
  f: 'ƒꝼ',
  G: 'ƓǤꝽꝾꞠ',
  g: 'ǥɠᵹꝿꞡ',
  H: 'ĦⱧꞍⱵ',
  h: 'ħɥⱨⱶ',
  hv: 'ƕ',
  I: 'Ɨ',
  i: 'ıɨ',
  J: 'Ɉ',
  j: 'ɉ',
  K: 'ƘⱩꝀꝂꝄꞢ',
  k: 'ƙⱪꝁꝃꝅꞣ',
  L: 'ĿŁȽⱠⱢꝆꝈꞀ',
  l: 'ŀłſƚɫⱡꝇꝉꞁ',
  M: 'ƜⱮ',
  m: 'ɯɱ',
  N: 'ƝȠꞐꞤ',
  n: 'ŉƞɲꞑꞥ',
  O: 'ØƆƟꝊꝌ',
  o: 'øɔɵꝋꝍ',
  OI: 'Ƣ',
  oi: 'ƣ',
  OO: 'Ꝏ',
  oo: 'ꝏ',
  OU: 'Ȣ',
  ou: 'ȣ',
  P: 'ƤⱣꝐꝒꝔ',
  p: 'ƥᵽꝑꝓꝕ',
  Q: 'ꝖꝘɊ',
  q: 'ɋꝗꝙ',
  R: 'ɌⱤꝚꞂꞦ',
  r: 'ɍɽꝛꞃꞧ',
  S: 'ẞⱾꞄꞨ',
  s: 'ßȿꞅꞩ',
  T: 'ŦƬƮȾꞆ',
  t: 'ŧƭʈⱦꞇ',
  TZ: 'Ꜩ',
  tz: 'ꜩ',
  U: 'Ʉ',
  u: 'ʉ',
  V: 'ƲɅꝞ',
  v: 'ʋʌꝟ',
  VY: 'Ꝡ',
  vy: 'ꝡ',
  W: 'Ⱳ',
  w: 'ⱳ',
  Y: 'ƳɎỾ',
  y: 'ƴɏỿ',
  Z: 'ƵȤⱫⱿꝢ',
  z: 'ƶȥɀⱬꝣ',
};

const baseByLetter = new Map(
  Object.entries(lettersByBase).flatMap(([base, letters]) =>
    [...letters].map((letter) => [letter, base] as const),
  ),
);

/** Latin letters with marks, circled letters and wide ones. Others stay as they are. */
const FOLDED =
  /[\u00C0-\u024F\u0250-\u028C\u1D79\u1D7D\u1E00-\u1EFF\u2184\u24B6-\u24E9\u2C60-\u2C76\u2C7E\u2C7F\uA728-\uA7A9\uFF21-\uFF3A\uFF41-\uFF5A]/g;
const KEPT = new Set('ĲĳŊŋŒœ');

const foldLetter = (letter: string): string => {
  const own = baseByLetter.get(letter);
  if (own || KEPT.has(letter)) {
    return own ?? letter;
  }
  const plain = letter.normalize('NFKD').replace(/\p{M}/gu, '');
  return baseByLetter.get(plain) ?? (/^[a-z]{1,2}$/i.test(plain) ? plain : letter);
};

/** The text with every letter turned into its plain form, case kept: "Perú" becomes "Peru". */
export const convertDiacriticsCharsToNormalChars = (text: string): string =>
  text.replace(FOLDED, foldLetter);
