import type { Answer } from '../server/answers';
import { escapeHtml } from './html';
import { say, show, tell, type Visit, valueOf } from './visit';

/** The member whom the app has sent here, by a code that opens the page once. */
function memberOf(visit: Visit) {
  const { siteCodes, members } = visit.world;
  const code = valueOf(visit, 'j_ssotoken');
  const ffNumber = siteCodes.get(code);
  siteCodes.delete(code);
  return ffNumber === undefined ? undefined : members.find(ffNumber);
}

export function profilePage(visit: Visit): Answer {
  const member = memberOf(visit);
  if (!member) {
    const title = say(visit, 'Abre tu perfil desde la app', 'Open your profile from the app');
    const text = say(
      visit,
      'Este enlace ya se usó o venció. En la app, entra a tu perfil y ábrelo otra vez.',
      'This link was used or has expired. In the app, go to your profile and open it again.',
    );
    return tell(visit, { title, status: 403 }, text);
  }
  const { ffNumber, tier, emailVerified, person } = member;
  const { firstName, lastName, email } = person.fields;
  const verified = emailVerified
    ? say(visit, 'verificado', 'verified')
    : say(visit, 'por verificar', 'not verified yet');
  const rows = [
    [say(visit, 'Número de socio', 'Member number'), ffNumber],
    [say(visit, 'Nivel', 'Tier'), tier],
    [say(visit, 'Correo', 'E-mail'), `${String(email)} (${verified})`],
  ];
  const list = rows
    .map(([name, value]) => `<dt>${escapeHtml(name)}</dt><dd>${escapeHtml(value)}</dd>`)
    .join('');
  const help = say(visit, 'Cambia tus datos en la app.', 'Change your data in the app.');
  return show(
    visit,
    { title: `${String(firstName)} ${String(lastName)}`, intro: help },
    `<section><dl>${list}</dl></section>`,
  );
}
