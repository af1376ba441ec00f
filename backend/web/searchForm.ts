import ages from '../../app/static/seeds/ages.json';
import { dayText } from '../content/language';
import { marketOf } from '../content/promotions';
import { airports, cityOf, todayAt } from '../network/airports';
import { addDays, isDate } from '../network/clock';
import type { DayOfRoute } from '../sales/onSale';
import type { Answer } from '../server/answers';
import { escapeHtml, formPart } from './html';
import { alert, hidden, say, show, type Visit } from './visit';

/** Three cities, and the way home. */
const MOST_LEGS = 4;
/** The app checks nobody in who travels with more. */
const MOST_PEOPLE = 7;

/** Who can travel, and how many of them in one booking. */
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

/** What the form asks for. All else in the address, such as who is signed in, stays with the next search. */
const ASKED = ['itinerary', 'travelers', 'from', 'to', 'date', ...GROUPS.map(({ name }) => name)];

/** MEX_CUN_2027-05-01.CUN_MEX_2027-05-08, or the fields of the search form. */
function readRows({ call: { query } }: Visit): DayOfRoute[] {
  const [to, dates] = [query.getAll('to'), query.getAll('date')];
  const typed = query
    .getAll('from')
    .map((origin, index) => [origin, to[index] ?? '', dates[index] ?? '']);
  const itinerary = query.get('itinerary');
  const given = itinerary ? itinerary.split('.').map((leg) => leg.split('_')) : [];
  return [...given, ...typed].map(([origin = '', destination = '', date = '']) => ({
    origin,
    destination,
    date,
  }));
}

const isWhole = ({ origin, destination, date }: DayOfRoute): boolean =>
  airports.has(origin) && airports.has(destination) && origin !== destination && isDate(date);

/** Whatever was left out of a trip with several cities. */
const isEmpty = ({ origin, destination }: DayOfRoute): boolean => !origin && !destination;

/** The flights that somebody looks for, or what is wrong with the search. Nothing is known before the first one. */
export function readLegs(visit: Visit): DayOfRoute[] | { problem?: string } {
  const rows = readRows(visit).filter((row) => !isEmpty(row));
  if (rows.length === 0 && !visit.call.query.has('from')) return {};
  if (rows.length === 0 || !rows.every(isWhole)) {
    return {
      problem: say(
        visit,
        'Elige dos ciudades y una fecha para cada vuelo.',
        'Choose two cities and a date for each flight.',
      ),
    };
  }
  const early = rows.findIndex(({ date }, index) => index > 0 && date < rows[index - 1]!.date);
  if (early < 0) return rows;
  return {
    problem: say(
      visit,
      `El vuelo ${early + 1} sale antes que el vuelo ${early}. Revisa las fechas.`,
      `Flight ${early + 1} leaves before flight ${early}. Check the dates.`,
    ),
  };
}

/** A2_C1_I0_PH0_PC0, or the fields of the search form. */
export function readTravellers({ call: { query } }: Visit): string {
  const [adults, children, infants] = GROUPS.map(({ name, least, most }) =>
    Math.min(Math.max(Number(query.get(name)) || 0, least), most),
  );
  return query.get('travelers') ?? `A${adults}_C${children}_I${infants}_PH0_PC0`;
}

/** What keeps these people from flying together, if anything does. */
export function partyProblem(visit: Visit): string | undefined {
  const count = (letter: string) =>
    Number(new RegExp(`(?:^|_)${letter}(\\d+)`).exec(readTravellers(visit))?.[1] ?? 0);
  if (count('I') > count('A')) {
    return say(
      visit,
      'Cada bebé viaja en brazos de un adulto: no puede haber más bebés que adultos.',
      'Each infant sits on the lap of an adult: there cannot be more infants than adults.',
    );
  }
  return count('A') + count('C') + count('I') > MOST_PEOPLE
    ? say(
        visit,
        `Hasta ${MOST_PEOPLE} pasajeros por reservación. Para grupos más grandes, haz otra.`,
        `Up to ${MOST_PEOPLE} passengers per booking. For larger groups, make another one.`,
      )
    : undefined;
}

const airportOptions = ({ language }: Visit, chosen: string): string =>
  `<option value=""></option>${[...airports.keys()]
    .map((code) => [cityOf(code, language), code] as const)
    .toSorted(([a], [b]) => a.localeCompare(b))
    .map(
      ([city, code]) =>
        `<option value="${code}"${code === chosen ? ' selected' : ''}>${escapeHtml(city)}</option>`,
    )
    .join('')}`;

function legFields(visit: Visit): string {
  const { query } = visit.call;
  const today = todayAt('MEX', visit.world.now().getTime());
  const rows = readRows(visit);
  const length = query.has('multicity') ? MOST_LEGS : Math.max(rows.length, 1);
  const legs = Array.from({ length }, (_, index) => {
    const { origin, destination, date } = rows[index] ?? {
      origin: index === 0 ? (query.get('origin') ?? marketOf(visit.store).origin) : '',
      destination: index === 0 ? (query.get('destination') ?? '') : '',
      date: (index === 0 && query.get('date')) || addDays(today, 14 + index * 4),
    };
    const fields = `<div class="pair">
      <div><label>${say(visit, 'De', 'From')}<select name="from">${airportOptions(visit, origin)}</select></label></div>
      <div><label>${say(visit, 'A', 'To')}<select name="to">${airportOptions(visit, destination)}</select></label></div></div>
      <label>${say(visit, 'Fecha', 'Date')}<input name="date" type="date" min="${today}" value="${escapeHtml(date)}"></label>`;
    return length > 1
      ? formPart(`${say(visit, 'Vuelo', 'Flight')} ${index + 1}`, fields)
      : `<section>${fields}</section>`;
  });
  return legs.join('');
}

function travellerFields(visit: Visit): string {
  const known = readTravellers(visit);
  const [adults, ...young] = GROUPS.map(({ name, letter, least, most, ...label }) => {
    const counts = Array.from({ length: most - least + 1 }, (_, index) => least + index);
    const choice = counts
      .map((count) => {
        const isKnown = known.split('_').includes(letter + count);
        return `<option${isKnown ? ' selected' : ''}>${count}</option>`;
      })
      .join('');
    return `<div><label>${say(visit, label.es, label.en)}<select name="${name}">${choice}</select></label></div>`;
  });
  return `<section>${adults}<div class="pair">${young.join('')}</div></section>`;
}

/** Asks what to search for. One that has found nothing comes back filled in. */
export function searchForm(visit: Visit, problem?: string): Answer {
  const title = say(visit, '¿A dónde vamos?', 'Where to?');
  const button = say(visit, 'Buscar vuelos', 'Search flights');
  const kept = [...visit.call.query]
    .filter(([name]) => !ASKED.includes(name))
    .map(([name, value]) => hidden(name, value));
  return show(
    visit,
    { title },
    `${alert(problem)}<form method="get">${kept.join('')}${legFields(visit)}${travellerFields(visit)}<button>${button}</button></form>`,
  );
}

/** Lets somebody look for another day. */
export function noFlights(visit: Visit, { origin, destination, date }: DayOfRoute): Answer {
  const { language } = visit;
  const leg = `${cityOf(origin, language)} – ${cityOf(destination, language)}, ${dayText(date, language)}`;
  const none = say(
    visit,
    'no hay vuelos este día. Prueba otra fecha.',
    'there are no flights on this day. Try another date.',
  );
  return searchForm(visit, `${leg}: ${none}`);
}
