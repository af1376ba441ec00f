/**
 * Patterns with the flag `g` remember where their last match ended. They are getters, so that each
 * use gets a new one.
 */
export const REGEX_PATTERNS = {
  /** Matches the words of a name: "Pérez-López" has two. */
  get ALL_CHARS() {
    return /[\p{L}\p{N}_][^\s'’-]*/gu;
  },
  ALPHA_AND_DASHES_ONLY: /^[-\sa-z]+$/i,
  ALPHA_ONLY: /^[a-z]+$/i,
  ALPHANUMERIC_AND_DASHES: /^[a-z0-9\-\s]+$/i,
  ALPHANUMERIC_ONLY: /^[a-z0-9]+$/i,
  ALPHANUMERIC_SPACE: /^[a-z0-9\s]+$/i,
  get CARRIAGE_RETURN() {
    return /\r/g;
  },
  DASH_ON_END: /-+$/,
  DASH_ON_START: /^-+/,
  get DOUBLE_DASH() {
    return /--+/g;
  },
  GEOLOCATION_HEADER: /Country=(\w+);City=(\w+|);State=(\w+|)/,
  get GET_CARRIER_CODE() {
    return /([a-zA-Z]{1,2})?/g;
  },
  get GET_NUMERAL_SEQUENCE() {
    return /(\d+)/g;
  },
  HEX_COLOR_CODE: /^#[a-f0-9]{6}$/i,
  IS_ABSOLUTE_URL: /^https?:\/\/|^\/\//i,
  IS_COMMA_SEPARATED_EMAIL:
    /^\s*[A-Z0-9._%+-]+@[A-Z0-9.-]+\.[A-Z]{2,4}\s*(,\s*[A-Z0-9._%+-]+@[A-Z0-9.-]+\.[A-Z]{2,4})*\s*$/i,
  IS_DATE_FORMAT: /^\d{2}([-])\d{2}\1\d{4}$/i,
  IS_DATE_FORMAT_YEAR_FIRST: /^\d{4}([-])\d{2}\1\d{2}$/i,
  IS_EMAIL:
    /^[a-z0-9!#$%&'*+/=?^_`{|}~-]+(?:\.[a-z0-9!#$%&'*+/=?^_`{|}~-]+)*@(?:[a-z0-9](?:[a-z0-9-]*[a-z0-9])?\.)+[a-z0-9](?:[a-z0-9-]*[a-z0-9])?$/i,
  IS_NAME_SABRE: /^[A-Za-z\s][A-Za-z\-\s']*$/,
  IS_US_ZIP_CODE: /^\d{5}$/,
  get MARKDOWN_LIST() {
    return /(^\*+\s.+$)/gm;
  },
  get MARKDOWN_URL() {
    return /\[([^[]+)\]\(([^)]+)\)/g;
  },
  get MARKDOWN_BOLD() {
    return /\*\*([^[]+)\*\*/g;
  },
  get MARKDOWN_ITALIC() {
    return /\*([^[]+)\*/g;
  },
  get MEXICO() {
    return /(M)(e|é)(xico)/g;
  },
  get NEW_LINES() {
    return /(\n|\r)/g;
  },
  get NON_ALPHA_CHARS() {
    return /[^a-z]+/gi;
  },
  get NON_ALPHA_LATIN_CHARACTERS() {
    return /[ÀÁÂÃÄÅĀĂĄÇĆĈĊČÐĎĐÈÉÊËĒĔĖĘĚĜĞĠĢĤĦÌÍÎÏĬĨĮĪİĴĶĹĻĽĿŁÑŃŅŇŊÒÓÔÕÖØŌŎŐÙÚÛÜÝŔŖŘŚŜŞŠŢŤŦŨŪŬŮŰŲŴŶŸŹŻŽàáâãäåæāăąçćĉċčďđèéêëēĕėęěĝğġģĥħìíîïĩīĭįıĵĺļľŀłkðòóôõöøōŏőñńņňŋŕŗřśŝşšţťŧùúûüũūŭůűųŵýŷżźž]/g;
  },
  get NON_ALPHANUMERIC_CHARS() {
    return /[^\w]/gi;
  },
  get NON_NUMERALS() {
    return /\D/g;
  },
  get NON_WORD() {
    return /[^\w-]+/g;
  },
  get NUMERALS_ONLY() {
    return /^\d+$/g;
  },
  get PARENTHESES() {
    return /[()]/g;
  },
  get SPACES_ONLY() {
    return /\s+/g;
  },
  get SQUARE_BRACKETS() {
    return /[[\]]/g;
  },
  YOUTUBE_EMBED_URL: /^(https?:\/\/)?(www\.)?(youtube\.com\/)(embed\/)([\w.-]+)\/?$/,
  YOUTUBE_URL: /^((https?):\/\/)?(www\.)?(youtube\.com)(\/)?([\w.-]+)\/?$/,
  URL_HAS_STOREFRONT_AND_LANGUAGE: /[a-z]{2}-[a-z]{2}/,
  URL_LINK_TO_CMS_FILE: /sites\/default\/files/,
};
