const list = (codes: string): readonly string[] => codes.trim().split(/\s+/);

/** Countries by the market that serves them, as ISO 3166 codes. */
export const regionCountryCodes = {
  cont_europeo: list(`
  FR AF DE AD AO AI AQ AG SA DZ AM AW AU AT AZ BH BD BE BJ BY BA BW BV BN BG BF BT CV KH CM CF
  CC KM CG CD CK KP KR CI HR TD CZ CN CY DK EG AE ER SK SI ES EE ET FO PH FI FJ GA GM GE GI GD
  GR GL GU GN GG GQ GW HM HK HU IN ID IR IQ IE IM IS IL IT JP JE JO KZ KE KG KI KW LA LS LV LB
  LR LY LI LT LU XG MO MK MG MY MW MV ML MT MP MA MH MU MR YT UM FM MD MC MN MS MZ MM NA NR CX
  NP NE NG NU NF NO NC NZ IO OM NL PK PW PG PN PF PL PT QA GB RW RO RU SB WS AS SM PM SH ST SN
  SC SL SG SY SO LK SZ ZA SD SE CH SR TH TW TJ PS TF TL TG TK TO TN TM TR TV UA UG UZ VU VA VN
  VG WF YE DJ ZM ZW
`),
  amersur_centroame: list(`
  AN MX AR BS BB BZ BM BO BR KY CO CR CU CL DM DO EC GT GY HT HN JM FK NI PA PY PE PR SV KN VC
  LC TT TC UY VE
`),
};

export interface RegionChoice {
  storefront: string;
  /** Which of the market's entries is chosen, in the order of the list. */
  position: number;
}

/** The market for a country. Some countries, islands of other states, have none. */
export const findRegion = (countryCode: string): RegionChoice | undefined => {
  if (['US', 'CA'].includes(countryCode)) return { storefront: 'us', position: 1 };
  if (regionCountryCodes.cont_europeo.includes(countryCode)) {
    return { storefront: 'eu', position: 0 };
  }
  if (regionCountryCodes.amersur_centroame.includes(countryCode)) {
    return { storefront: 'mx', position: 0 };
  }
  return undefined;
};
