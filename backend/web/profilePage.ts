import { randomUUID } from 'node:crypto';

import countries from '../../app/static/seeds/countries.json';
import { appText } from '../content/bundles';
import { recordOf, textOf } from '../jsonRecords';
import { findPasswordProblem, findPersonProblem } from '../members/accountRules';
import type { Member, Tier } from '../members/types';
import { changeAccount } from '../members/walletEndpoints';
import { dateOf } from '../network/clock';
import { type Answer, Refusal } from '../server/answers';
import { escapeHtml } from './html';
import { passwordFields, passwordRules } from './signUp';
import { alert, type Field, hidden, input, say, show, tell, type Visit, valueOf } from './visit';

const tierTexts: Record<Tier, string> = {
  Clásico: 'NATIVE_MY_PROFILE_CLASSIC_TIER',
  Oro: 'NATIVE_MY_PROFILE_GOLD_TIER',
  Platino: 'NATIVE_MY_PROFILE_PLATINUM_TIER',
  Titanio: 'NATIVE_MY_PROFILE_DUVERAZI_TIER',
};

/** The session for which the app, or this page's own form, has sent somebody here, by a code that counts once. */
function sessionOf(visit: Visit): string {
  const { siteCodes } = visit.world;
  const code = valueOf(visit, 'j_ssotoken');
  const session = siteCodes.get(code) ?? '';
  siteCodes.delete(code);
  return session;
}

const fieldsOf = (visit: Visit): Field[] => [
  ['firstName', say(visit, 'Nombre', 'First name'), 'text', 'autocomplete="given-name"'],
  ['lastName', say(visit, 'Apellidos', 'Last name'), 'text', 'autocomplete="family-name"'],
  ['email', say(visit, 'Correo', 'Email'), 'email', 'autocomplete="email"'],
  [
    'dateOfBirth',
    say(visit, 'Fecha de nacimiento', 'Date of birth'),
    'date',
    'autocomplete="bday"',
  ],
];

const COUNTRY = 'countryOfResidence';

function countryChoice(visit: Visit, known: string): string {
  const options = countries[visit.language].countries.map(
    ({ country: { cca2, copy } }) =>
      `<option value="${cca2}"${cca2 === known ? ' selected' : ''}>${escapeHtml(copy)}</option>`,
  );
  const label = say(visit, 'País de residencia', 'Country of residence');
  return `<div><label for="${COUNTRY}">${label}</label><select id="${COUNTRY}" name="${COUNTRY}" required autocomplete="country"><option value=""></option>${options.join('')}</select></div>`;
}

const hasNewPassword = (visit: Visit): boolean =>
  valueOf(visit, 'password') + valueOf(visit, 'confirmPassword') !== '';

/** Answers what is wrong with the data that were sent. */
function save(visit: Visit, member: Member): string | undefined {
  const names = [...fieldsOf(visit).map(([name]) => name), COUNTRY];
  const sent = names.map((name) => [name, valueOf(visit, name)]);
  if (sent.some(([, value]) => !value)) {
    return say(visit, 'Completa todos los datos.', 'Fill in all details.');
  }
  const typed = recordOf(visit.call.body);
  const today = dateOf(visit.world.now().toISOString());
  const problem =
    findPersonProblem(typed, today) ??
    (hasNewPassword(visit) ? findPasswordProblem(typed) : undefined);
  if (problem) return appText(problem, visit.language);
  try {
    changeAccount(member, Object.fromEntries(sent), visit.world);
  } catch (error) {
    if (!(error instanceof Refusal)) throw error;
    return say(visit, 'Ese correo no se puede usar.', 'This email address cannot be used.');
  }
  if (hasNewPassword(visit)) visit.world.members.changePassword(member, textOf(typed.password));
  return undefined;
}

/** Where members change their data. */
export function profilePage(visit: Visit): Answer {
  const session = sessionOf(visit);
  const member = visit.world.members.withToken(session);
  if (!member) {
    const title = say(visit, 'Abre tu perfil desde la app', 'Open your profile from the app');
    const text = say(
      visit,
      'Este enlace ya se usó o venció. En la app, entra a tu perfil y ábrelo otra vez.',
      'This link was used or has expired. In the app, go to your profile and open it again.',
    );
    return tell(visit, { title, status: 403 }, text);
  }
  const isSent = visit.call.method === 'POST';
  const problem = isSent ? save(visit, member) : undefined;
  const { ffNumber, tier, person } = member;
  const { firstName, lastName } = person.fields;
  const title = `${textOf(firstName)} ${textOf(lastName)}`;
  const intro = `Norvane Rewards ${appText(tierTexts[tier], visit.language)}, ${ffNumber}`;
  if (isSent && !problem) {
    const text = hasNewPassword(visit)
      ? say(
          visit,
          'Guardamos tus datos. En la app, inicia sesión con tu nueva contraseña.',
          'Your details are saved. In the app, sign in with your new password.',
        )
      : say(
          visit,
          'Guardamos tus datos. Ya puedes volver a la app.',
          'Your details are saved. You can go back to the app.',
        );
    return tell(visit, { title, intro }, text);
  }
  const code = randomUUID();
  visit.world.siteCodes.set(code, session);
  const inputs = fieldsOf(visit).map((field) =>
    input(visit, field, isSent ? undefined : textOf(person.fields[field[0]])),
  );
  const newPassword = say(
    visit,
    'Nueva contraseña, si quieres cambiarla',
    'New password, if you want to change it',
  );
  const passwords = passwordFields(visit, newPassword).map((field) =>
    input(visit, field, '', false),
  );
  const country = isSent ? valueOf(visit, COUNTRY) : textOf(person.fields[COUNTRY]);
  const button = say(visit, 'Guardar', 'Save');
  return show(
    visit,
    { title, intro, status: problem ? 400 : 200 },
    `<section>${alert(problem)}<form method="post" action="?language=${visit.language}">${inputs.join('')}${countryChoice(visit, country)}${passwords.join('')}${passwordRules(visit)}${hidden('j_ssotoken', code)}<button>${button}</button></form></section>`,
  );
}
