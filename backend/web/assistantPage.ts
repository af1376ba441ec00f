import { componentsOf, QUESTIONS_LIST } from '../content/pages';
import { recordOf, textOf } from '../jsonRecords';
import type { Answer } from '../server/answers';
import { inMarket } from './articles/inMarket';
import { escapeHtml } from './html';
import { markdownToHtml } from './markdown';
import { phonesLink, say, show, type Visit } from './visit';

/** Tovimo knows the questions that most people have, and says when a person answers the others. */
export async function assistantPage(visit: Visit): Promise<Answer> {
  const { components } = componentsOf(QUESTIONS_LIST, visit.language);
  const answers = await Promise.all(
    components.map(recordOf).map(async ({ title, text }) => {
      const answer = await markdownToHtml(inMarket(textOf(text), visit.store));
      return `<details name="question"><summary>${escapeHtml(title)}</summary>${answer}</details>`;
    }),
  );
  const people = say(
    visit,
    'Para todo lo demás, nuestro equipo contesta el teléfono a cualquier hora. Ten a la mano tu clave de reservación: son seis letras.',
    'For anything else, our team answers the phone 24 hours a day. Have your booking code at hand: it is six letters long.',
  );
  return show(
    visit,
    {
      title: say(visit, 'Hola, soy Tovimo', 'Hello, I am Tovimo'),
      intro: say(visit, '¿Qué quieres saber?', 'What would you like to know?'),
    },
    `<section>${answers.join('')}</section><section><p>${people}</p>${phonesLink(visit)}</section>`,
  );
}
