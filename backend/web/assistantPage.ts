import { getPageComponents, FAQ_LIST_ID } from '../content/pages';
import { toRecord, toText } from '../jsonRecords';
import type { ApiResponse } from '../server/responses';
import { localizePricesAndUnits } from './articles/localizePricesAndUnits';
import { escapeHtml } from './html';
import { markdownToHtml } from './markdown';
import { phonesLink, localize, renderPage, type PageContext } from './pageContext';

export async function assistantPage(context: PageContext): Promise<ApiResponse> {
  const { components } = getPageComponents(FAQ_LIST_ID, context.language);
  const questions = await Promise.all(
    components.map(toRecord).map(async ({ title, text }) => {
      const answerHtml = await markdownToHtml(localizePricesAndUnits(toText(text), context.store));
      return `<details name="question"><summary>${escapeHtml(title)}</summary>${answerHtml}</details>`;
    }),
  );
  const phoneText = localize(
    context,
    'Para todo lo demás, nuestro equipo contesta el teléfono a cualquier hora. Ten a la mano tu clave de reservación: son seis letras.',
    'For anything else, our team answers the phone 24 hours a day. Have your six-letter confirmation code ready.',
  );
  return renderPage(
    context,
    {
      title: localize(context, 'Hola, soy Tovimo', 'Hello, I am Tovimo'),
      intro: localize(context, '¿Qué quieres saber?', 'What would you like to know?'),
    },
    `<section>${questions.join('')}</section><section><p>${phoneText}</p>${phonesLink(context)}</section>`,
  );
}
