import { DESTINATIONS } from '../content/destinations';
import { destinationInfo } from '../content/travel';
import { airports, cityOf } from '../network/airports';
import type { Answer } from '../server/answers';
import { escapeHtml } from './html';
import { say, show, type Visit } from './visit';

/** A city that the airline flies to, by the address that its record names. */
export function destinationPage(visit: Visit): Answer | undefined {
  const slug = visit.slug.split('/').at(-1);
  const code = [...airports.keys()].find((airport) =>
    destinationInfo(airport, visit.language)[0]?.urlAlias.endsWith(`/${slug}`),
  );
  if (!code) return undefined;
  const [info] = destinationInfo(code, visit.language);
  const words = DESTINATIONS.find(({ iata }) => iata === code)?.intro[visit.language];
  const button = say(visit, 'Ver vuelos', 'See flights');
  return show(
    visit,
    { title: cityOf(code, visit.language), intro: words },
    `<section><img alt="" src="${escapeHtml(info!.secondaryImage)}?crop=720:480"><a class="button" href="../reserva?destination=${code}">${button}</a></section>`,
  );
}
