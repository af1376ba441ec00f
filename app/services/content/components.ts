/**
 * A building block of a content page. `component` is its type, which determines the other fields.
 */
export interface CmsComponent {
  component?: string;
  /**
   * Set by `generateJumplinks`, on the first header of the page only.
   */
  jumpLinks?: JumpLink[];
  [field: string]: unknown;
}

interface JumpLink {
  text: string;
  id: string;
}

export const bodyTextCssClasses = {
  GALLERY_CSS_CLASS: 'Markdown-gallery',
  TABLE_CSS_CLASS: 'Markdown-table',
  TABLE_3_COLUMN_CSS_CLASS: 'Markdown-3ColumnTable',
  TABLE_4_COLUMN_CSS_CLASS: 'Markdown-4ColumnTable',
} as const;

/**
 * Fields that may arrive as text. Unconverted, the text 'false' would be truthy and count as set.
 */
const FLAG_FIELDS = [
  'addTopPadding',
  'bottomBorder',
  'centerAligned',
  'chatButton',
  'check',
  'icons',
  'isInJumpLinks',
  'legalType',
  'open',
  'roundtrip',
  'showOriginDealsInfo',
  'showSocialMediaIcons',
  'textInsideCircle',
  'titleDisplay',
  'twoCol',
];

/**
 * Fields that may arrive as JSON text. They must be parsed before the required fields are checked,
 * because `hasEntries` accepts only real lists.
 */
const JSON_FIELDS = [
  'advertisementsList',
  'advertisments',
  'airports',
  'articles',
  'body',
  'breadcrumbs',
  'destinations',
  'exploreMoreArticles',
  'head',
  'items',
  'media',
  'mediaGallery',
  'moreDestinations',
  'options',
  'originCities',
  'superOptions',
  'table',
  'threeColumnFilteredTable',
  'fourColumnFilteredTable',
];

type Test = (component: CmsComponent) => boolean;

const always: Test = () => true;
/**
 * Builds a test that all named fields are truthy. An empty list passes it, which is why types that
 * need at least one entry use `hasEntries` instead.
 */
const needs =
  (...fields: string[]): Test =>
  (component) =>
    fields.every((field) => Boolean(component[field]));
const hasEntries = (list: unknown): boolean => Array.isArray(list) && list.length > 0;

const IMAGE_HEADERS = [
  'largePhoto',
  'icon',
  'logoSmallImageAndCtaButton',
  'logoLargeImageAndCtaButton',
  'smallPhotoLongTitle',
  'smallPhoto',
];

/**
 * What a header needs depends on its `type`: an image header needs an image, or a discount
 * together with a background color, and a text header needs a title. A header of any other type
 * counts as incomplete.
 */
const isHeaderComplete: Test = ({ type, title, image, discountValue, imageBackgroundColor }) => {
  if (IMAGE_HEADERS.includes(String(type))) {
    return Boolean(image || (discountValue && imageBackgroundColor));
  }
  return ['textOnly', 'textOnlyBigTitle'].includes(String(type)) && Boolean(title);
};

/**
 * Also serves as the list of known types. A type without an entry is dropped from the page, so a
 * new one must be added here even if it requires nothing, with `always`.
 */
const REQUIRED_FIELDS: Readonly<Record<string, Test>> = {
  'content-header': isHeaderComplete,
  'content-full-width': ({ color, image }) => Boolean(color || image),
  'content-two-up': needs('image', 'type'),
  'content-grid': always,
  'content-grid-three-up': always,
  'content-grid-four-up': always,
  'content-large-accordion': always,
  'content-subsection-accordion': needs('items'),
  'content-section-header': needs('title'),
  'content-section-header-image': needs('title'),
  'content-legal-footer': needs('text'),
  'content-section-intro': needs('text'),
  'content-media-gallery': ({ media }) => hasEntries(media),
  'content-list-of-items-list': always,
  'content-items-grid': always,
  'content-subsection-body': always,
  'content-cta-button': needs('buttonText', 'buttonURL'),
  'content-checklist': needs('list'),
  'content-text-list': needs('list'),
  'content-pull-quote': needs('text'),
  'content-call-out': always,
  'content-image': needs('image'),
  'content-image-inset': always,
  'content-locations': always,
  'content-special-call-out-two-up': always,
  'content-special-call-out-three-up': always,
  'content-sponsor-image': needs('image'),
  'content-destination-deals': always,
  'content-origin-deals': needs('originCities'),
  'content-advertisements': always,
  'destination-article-subtitle': needs('text'),
  'content-table': needs('head', 'body'),
  'content-swappable-table': ({ head, options }) => Boolean(head) && hasEntries(options),
  'content-list-of-items-with-price': always,
  'content-swappable-four-col-table': ({ head, superOptions }) =>
    Boolean(head) && Array.isArray(superOptions) && hasEntries(superOptions[0]?.options),
  'content-legal-landing-list': needs('links'),
  'contact-us-accordion': always,
  'contact-us-grid': always,
  'content-text-markdown': always,
};

export function checkRequiredFields(component: CmsComponent): boolean {
  const type = component.component ?? '';
  // Looks at own keys only, so that a type such as 'constructor' is not found on the object's
  // prototype.
  if (!Object.hasOwn(REQUIRED_FIELDS, type)) {
    console.warn("CMS components: 'component' field or handler is missing");
    return false;
  }
  if (REQUIRED_FIELDS[type]!(component)) return true;
  console.warn(`CMS components: ${type} will not be rendered, as it is missing required fields`);
  return false;
}

/**
 * Converts texts into the booleans and structures that they represent. Changes the component
 * itself.
 */
function normalize(component: CmsComponent): CmsComponent {
  for (const field of FLAG_FIELDS) {
    const value = component[field];
    // A missing or empty value stays as it is. Of the others, only `true`, 'true' and '1' become
    // true, so 'false' and '0' become false.
    if (value) component[field] = value === true || value === 'true' || value === '1';
  }
  for (const field of JSON_FIELDS) {
    const value = component[field];
    // Malformed JSON throws, and with it the whole `parseCmsData` call. A field that already holds
    // a structure is left alone.
    if (typeof value === 'string' && value !== '') component[field] = JSON.parse(value);
  }
  return component;
}

export function parseCmsData(components: CmsComponent[]): CmsComponent[];
export function parseCmsData(component: CmsComponent): CmsComponent;
export function parseCmsData(components: undefined): undefined;
export function parseCmsData(input: CmsComponent[] | CmsComponent | undefined) {
  if (!input) return input;
  // Normalizing has to come before the check, which reads the parsed values. Incomplete components
  // are removed from a list, whereas a single component is returned without a check. The list is
  // new, but its components are the caller's own, changed in place.
  return Array.isArray(input) ? input.map(normalize).filter(checkRequiredFields) : normalize(input);
}

export function generateJumplinks(components: CmsComponent[]): CmsComponent[] {
  // The id contains the position in the given list. Call this after incomplete components have
  // been removed, since dropping one later would shift the positions and leave links pointing to
  // the wrong component.
  const links = components.flatMap(({ isInJumpLinks, jumpLinkText, title }, index) => {
    // A label made for the link wins over the title. A flagged component with neither gets no
    // link.
    const text = jumpLinkText || title;
    return isInJumpLinks && text ? [{ text: String(text), id: `CMSComponent-${index}` }] : [];
  });
  const header = components.find(({ component }) => component === 'content-header');
  // Changes the header in place. A page without a header or without links comes back as it was.
  if (header && links.length > 0) header.jumpLinks = links;
  return components;
}

/**
 * Returns null for an unreadable part, so that one bad part neither fails the others nor shifts
 * their positions.
 */
const parseOrNull = (text: string): unknown => {
  try {
    return JSON.parse(text);
  } catch {
    return null;
  }
};

export function parseMultiField(
  text: string | null | undefined,
  parseJson?: false,
  separator?: string,
): string[];
export function parseMultiField(
  text: string | null | undefined,
  parseJson: boolean,
  separator?: string,
): unknown[];
export function parseMultiField(
  text: string | null | undefined,
  parseJson = false,
  separator = '|||',
): unknown[] {
  // Without this check, empty text would give a list with one empty part.
  if (!text) return [];
  // Line breaks are removed, not turned into spaces, so 'a\nb' becomes 'ab'. Empty parts between
  // two separators are kept.
  const parts = text.split(separator).map((part) => part.replace(/[\r\n]/g, '').trim());
  return parseJson ? parts.map(parseOrNull) : parts;
}
