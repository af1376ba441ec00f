import ages from '../../app/static/seeds/ages.json';
import { formatDay } from '../content/language';
import { getPromotionMarket } from '../content/promotions';
import { airports, getCityName, getLocalDate } from '../network/airports';
import { addDays, isDate } from '../network/clock';
import type { RouteDate } from '../sales/onSale';
import type { ApiResponse } from '../server/responses';
import { escapeHtml, formPart } from './html';
import { errorAlert, hiddenInput, localize, renderPage, type PageContext } from './pageContext';

const MAX_LEGS = 4;
/** The app cannot check in larger groups. */
const MAX_PASSENGERS = 7;

const GROUPS = [
  { name: 'adults', letter: 'A', es: 'Adultos', en: 'Adults', least: 1, most: 6 },
  {
    name: 'children',
    letter: 'C',
    es: `Niños (${ages.childAge} a ${ages.adultAge - 1})`,
    en: `Children (${ages.childAge} to ${ages.adultAge - 1})`,
    least: 0,
    most: 4,
  },
  {
    name: 'infants',
    letter: 'I',
    es: `Bebés (0 a ${ages.childAge - 1})`,
    en: `Infants (0 to ${ages.childAge - 1})`,
    least: 0,
    most: 2,
  },
];

/** All other query parameters, such as the session of the member, are kept for the next search. */
const FORM_FIELDS = [
  'itinerary',
  'travelers',
  'from',
  'to',
  'date',
  ...GROUPS.map(({ name }) => name),
];

/**
 * Reads an itinerary such as MEX_CUN_2027-05-01.CUN_MEX_2027-05-08, and the fields of the search
 * form.
 */
function parseRows({ request: { query } }: PageContext): RouteDate[] {
  const [to, dates] = [query.getAll('to'), query.getAll('date')];
  const formRows = query
    .getAll('from')
    .map((origin, index) => [origin, to[index] ?? '', dates[index] ?? '']);
  const itinerary = query.get('itinerary');
  const itineraryRows = itinerary ? itinerary.split('.').map((leg) => leg.split('_')) : [];
  return [...itineraryRows, ...formRows].map(([origin = '', destination = '', date = '']) => ({
    origin,
    destination,
    date,
  }));
}

const isComplete = ({ origin, destination, date }: RouteDate): boolean =>
  airports.has(origin) && airports.has(destination) && origin !== destination && isDate(date);

const isEmpty = ({ origin, destination }: RouteDate): boolean => !origin && !destination;

/**
 * Returns the searched flights, or what is wrong with the search. The problem is undefined if there
 * was no search yet.
 */
export function parseLegs(context: PageContext): RouteDate[] | { problem?: string } {
  const rows = parseRows(context).filter((row) => !isEmpty(row));
  if (rows.length === 0 && !context.request.query.has('from')) return {};
  if (rows.length === 0 || !rows.every(isComplete)) {
    return {
      problem: localize(
        context,
        'Elige dos ciudades y una fecha para cada vuelo.',
        'Choose two cities and a date for each flight.',
      ),
    };
  }
  const earlyIndex = rows.findIndex(({ date }, index) => index > 0 && date < rows[index - 1]!.date);
  if (earlyIndex < 0) return rows;
  return {
    problem: localize(
      context,
      `El vuelo ${earlyIndex + 1} sale antes que el vuelo ${earlyIndex}. Revisa las fechas.`,
      `Flight ${earlyIndex + 1} leaves before flight ${earlyIndex}. Check the dates.`,
    ),
  };
}

/** Returns a code such as A2_C1_I0_PH0_PC0, from the URL or from the fields of the search form. */
export function parseTravelersCode({ request: { query } }: PageContext): string {
  const [adults, children, infants] = GROUPS.map(({ name, least, most }) =>
    Math.min(Math.max(Number(query.get(name)) || 0, least), most),
  );
  return query.get('travelers') ?? `A${adults}_C${children}_I${infants}_PH0_PC0`;
}

export function getPassengersError(context: PageContext): string | undefined {
  const count = (letter: string) =>
    Number(new RegExp(`(?:^|_)${letter}(\\d+)`).exec(parseTravelersCode(context))?.[1] ?? 0);
  if (count('I') > count('A')) {
    return localize(
      context,
      'Cada bebé viaja en brazos de un adulto: no puede haber más bebés que adultos.',
      "Each infant sits on the lap of an adult: there can't be more infants than adults.",
    );
  }
  return count('A') + count('C') + count('I') > MAX_PASSENGERS
    ? localize(
        context,
        `Hasta ${MAX_PASSENGERS} pasajeros por reservación. Para grupos más grandes, haz otra.`,
        `Up to ${MAX_PASSENGERS} passengers per booking. For larger groups, make another one.`,
      )
    : undefined;
}

const airportOptions = ({ language }: PageContext, selected: string): string =>
  `<option value=""></option>${[...airports.keys()]
    .map((code) => [getCityName(code, language), code] as const)
    .toSorted(([a], [b]) => a.localeCompare(b))
    .map(
      ([city, code]) =>
        `<option value="${code}"${code === selected ? ' selected' : ''}>${escapeHtml(city)}</option>`,
    )
    .join('')}`;

function legFields(context: PageContext): string {
  const { query } = context.request;
  const today = getLocalDate('MEX', context.state.now().getTime());
  const rows = parseRows(context);
  const length = query.has('multicity') ? MAX_LEGS : Math.max(rows.length, 1);
  const legs = Array.from({ length }, (_, index) => {
    const { origin, destination, date } = rows[index] ?? {
      origin: index === 0 ? (query.get('origin') ?? getPromotionMarket(context.store).origin) : '',
      destination: index === 0 ? (query.get('destination') ?? '') : '',
      date: (index === 0 && query.get('date')) || addDays(today, 14 + index * 4),
    };
    const fields = `<div class="pair">
      <div><label>${localize(context, 'De', 'From')}<select name="from">${airportOptions(context, origin)}</select></label></div>
      <div><label>${localize(context, 'A', 'To')}<select name="to">${airportOptions(context, destination)}</select></label></div></div>
      <label>${localize(context, 'Fecha', 'Date')}<input name="date" type="date" min="${today}" value="${escapeHtml(date)}"></label>`;
    return length > 1
      ? formPart(`${localize(context, 'Vuelo', 'Flight')} ${index + 1}`, fields)
      : `<section>${fields}</section>`;
  });
  return legs.join('');
}

function travelerFields(context: PageContext): string {
  const travelersCode = parseTravelersCode(context);
  const [adults, ...young] = GROUPS.map(({ name, letter, least, most, ...label }) => {
    const counts = Array.from({ length: most - least + 1 }, (_, index) => least + index);
    const choice = counts
      .map((count) => {
        const isSelected = travelersCode.split('_').includes(letter + count);
        return `<option${isSelected ? ' selected' : ''}>${count}</option>`;
      })
      .join('');
    return `<div><label>${localize(context, label.es, label.en)}<select name="${name}">${choice}</select></label></div>`;
  });
  return `<section>${adults}<div class="pair">${young.join('')}</div></section>`;
}

export function searchForm(context: PageContext, problem?: string): ApiResponse {
  const title = localize(context, '¿A dónde vamos?', 'Where to?');
  const button = localize(context, 'Buscar vuelos', 'Search flights');
  const hiddenInputs = [...context.request.query]
    .filter(([name]) => !FORM_FIELDS.includes(name))
    .map(([name, value]) => hiddenInput(name, value));
  return renderPage(
    context,
    { title },
    `${errorAlert(problem)}<form method="get">${hiddenInputs.join('')}${legFields(context)}${travelerFields(context)}<button>${button}</button></form>`,
  );
}

export function noFlights(
  context: PageContext,
  { origin, destination, date }: RouteDate,
): ApiResponse {
  const { language } = context;
  const leg = `${getCityName(origin, language)} – ${getCityName(destination, language)}, ${formatDay(date, language)}`;
  const none = localize(
    context,
    'no hay vuelos este día. Prueba otra fecha.',
    'there are no flights on this day. Try another date.',
  );
  return searchForm(context, `${leg}: ${none}`);
}
