/*
 * Shows a destination with its name, picture and a button to book a flight there. The slug is
 * traced back to an airport code, and everything else on the page is looked up by that code.
 */
import { DESTINATIONS } from '../content/destinations';
import { destinationInfo } from '../content/travel';
import { airports, getCityName } from '../network/airports';
import type { ApiResponse } from '../server/responses';
import { escapeHtml } from './html';
import { localize, renderPage, type PageContext } from './pageContext';

export function destinationPage(context: PageContext): ApiResponse | undefined {
  const slug = context.slug.split('/').at(-1);
  // Goes through the airports until an alias in the visitor's language ends with the slug. The
  // slash in front makes it match a whole segment: "paz" doesn't find "/la-paz". Airports without
  // travel information are skipped.
  const code = [...airports.keys()].find((airport) =>
    destinationInfo(airport, context.language)[0]?.urlAlias.endsWith(`/${slug}`),
  );
  if (!code) return undefined;
  const [info] = destinationInfo(code, context.language);
  // Not every code needs an entry here; without one the page has no introduction.
  const intro = DESTINATIONS.find(({ iata }) => iata === code)?.intro[context.language];
  const button = localize(context, 'Ver vuelos', 'See flights');
  return renderPage(
    context,
    { title: getCityName(code, context.language), intro },
    `<section><img alt="" src="${escapeHtml(info!.secondaryImage)}?crop=720:480"><a class="button" href="../reserva?destination=${code}">${button}</a></section>`,
  );
}
