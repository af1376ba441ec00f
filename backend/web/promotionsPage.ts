import { moneyText } from '../sales/money';
import { OFFER_TERMS, promotionsIn } from '../content/promotions';
import type { Answer } from '../server/answers';
import { escapeHtml } from './html';
import { say, show, type Visit } from './visit';

/** The fares of the week, from the city where the site's visitors start. */
export function promotionsPage(visit: Visit): Answer {
  const { language, world, call, store } = visit;
  const reader = { language, world, origin: call.origin };
  const cards = promotionsIn(store, 'PROMOTIONS', reader).map(({ promo }) => promo);
  const from = say(visit, 'Desde', 'From');
  const button = say(visit, 'Ver vuelos', 'See flights');
  return show(
    visit,
    { title: say(visit, 'Promociones', 'Offers'), intro: OFFER_TERMS[language] },
    cards
      .map(
        ({ Departure, Destination, Intro, Price, Currency, Image, URL: search }) =>
          `<section><img alt="" src="${escapeHtml(Image.src)}?crop=720:360"><p class="quiet">${escapeHtml(Departure)}</p><h2>${escapeHtml(Destination)}</h2><p>${escapeHtml(Intro)}</p><p class="large">${from} ${moneyText(Number(Price), Currency)}</p><a class="button second" href="${escapeHtml(`reserva${new URL(search).search}&fare=basic`)}" aria-label="${escapeHtml(`${button}: ${Destination}`)}">${button}</a></section>`,
      )
      .join(''),
  );
}
