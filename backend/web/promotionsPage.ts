import { formatMoney } from '../sales/money';
import { OFFER_TERMS, getMarketPromotions } from '../content/promotions';
import type { ApiResponse } from '../server/responses';
import { escapeHtml } from './html';
import { localize, renderPage, type PageContext } from './pageContext';

export function promotionsPage(context: PageContext): ApiResponse {
  const { language, state, request, store } = context;
  const promotionContext = { language, state, origin: request.origin };
  const cards = getMarketPromotions(store, 'PROMOTIONS', promotionContext).map(
    ({ promo }) => promo,
  );
  const from = localize(context, 'Desde', 'From');
  const button = localize(context, 'Ver vuelos', 'See flights');
  return renderPage(
    context,
    { title: localize(context, 'Promociones', 'Offers'), intro: OFFER_TERMS[language] },
    cards
      .map(
        ({ Departure, Destination, Intro, Price, Currency, Image, URL: search }) =>
          `<section><img alt="" src="${escapeHtml(Image.src)}?crop=720:360"><p class="quiet">${escapeHtml(Departure)}</p><h2>${escapeHtml(Destination)}</h2><p>${escapeHtml(Intro)}</p><p class="large">${from} ${formatMoney(Number(Price), Currency)}</p><a class="button second" href="${escapeHtml(`reserva${new URL(search).search}&fare=basic`)}" aria-label="${escapeHtml(`${button}: ${Destination}`)}">${button}</a></section>`,
      )
      .join(''),
  );
}
