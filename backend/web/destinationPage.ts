import { DESTINATIONS } from '../content/destinations';
import { destinationInfo } from '../content/travel';
import { airports, getCityName } from '../network/airports';
import type { ApiResponse } from '../server/responses';
import { escapeHtml } from './html';
import { localize, show, type PageContext } from './pageContext';

export function destinationPage(visit: PageContext): ApiResponse | undefined {
  const slug = visit.slug.split('/').at(-1);
  const code = [...airports.keys()].find((airport) =>
    destinationInfo(airport, visit.language)[0]?.urlAlias.endsWith(`/${slug}`),
  );
  if (!code) return undefined;
  const [info] = destinationInfo(code, visit.language);
  const intro = DESTINATIONS.find(({ iata }) => iata === code)?.intro[visit.language];
  const button = localize(visit, 'Ver vuelos', 'See flights');
  return show(
    visit,
    { title: getCityName(code, visit.language), intro: intro },
    `<section><img alt="" src="${escapeHtml(info!.secondaryImage)}?crop=720:480"><a class="button" href="../reserva?destination=${code}">${button}</a></section>`,
  );
}
