import { randomUUID } from 'node:crypto';

import countries from '../../app/static/seeds/countries.json';
import { appText } from '../content/bundles';
import { toRecord, toText } from '../jsonRecords';
import { findPasswordProblem, findPersonProblem } from '../members/accountRules';
import type { Member, Tier } from '../members/types';
import { changeAccount } from '../members/profileEndpoints';
import { getDatePart } from '../network/clock';
import { type ApiResponse, ApiError } from '../server/responses';
import { escapeHtml } from './html';
import { passwordFields, passwordRules } from './signUp';
import {
  alert,
  type Field,
  hiddenInput,
  input,
  localize,
  show,
  messagePage,
  type PageContext,
  getParam,
} from './pageContext';

const tierTexts: Record<Tier, string> = {
  Clásico: 'NATIVE_MY_PROFILE_CLASSIC_TIER',
  Oro: 'NATIVE_MY_PROFILE_GOLD_TIER',
  Platino: 'NATIVE_MY_PROFILE_PLATINUM_TIER',
  Titanio: 'NATIVE_MY_PROFILE_DUVERAZI_TIER',
};

/**
 * Returns the session token for the code in the URL or in the form. Each code is valid only once.
 */
function redeemSessionCode(visit: PageContext): string {
  const { siteCodes } = visit.state;
  const code = getParam(visit, 'j_ssotoken');
  const session = siteCodes.get(code) ?? '';
  siteCodes.delete(code);
  return session;
}

const getFields = (visit: PageContext): Field[] => [
  ['firstName', localize(visit, 'Nombre', 'First name'), 'text', 'autocomplete="given-name"'],
  ['lastName', localize(visit, 'Apellidos', 'Last name'), 'text', 'autocomplete="family-name"'],
  ['email', localize(visit, 'Correo', 'Email'), 'email', 'autocomplete="email"'],
  [
    'dateOfBirth',
    localize(visit, 'Fecha de nacimiento', 'Date of birth'),
    'date',
    'autocomplete="bday"',
  ],
];

const COUNTRY = 'countryOfResidence';

function countryChoice(visit: PageContext, selected: string): string {
  const options = countries[visit.language].countries.map(
    ({ country: { cca2, copy } }) =>
      `<option value="${cca2}"${cca2 === selected ? ' selected' : ''}>${escapeHtml(copy)}</option>`,
  );
  const label = localize(visit, 'País de residencia', 'Country of residence');
  return `<div><label for="${COUNTRY}">${label}</label><select id="${COUNTRY}" name="${COUNTRY}" required autocomplete="country"><option value=""></option>${options.join('')}</select></div>`;
}

const hasNewPassword = (visit: PageContext): boolean =>
  getParam(visit, 'password') + getParam(visit, 'confirmPassword') !== '';

/** Saves the submitted data, or returns an error message. */
function save(visit: PageContext, member: Member): string | undefined {
  const names = [...getFields(visit).map(([name]) => name), COUNTRY];
  const sent = names.map((name) => [name, getParam(visit, name)]);
  if (sent.some(([, value]) => !value)) {
    return localize(visit, 'Completa todos los datos.', 'Fill in all details.');
  }
  const entered = toRecord(visit.call.body);
  const today = getDatePart(visit.state.now().toISOString());
  const problem =
    findPersonProblem(entered, today) ??
    (hasNewPassword(visit) ? findPasswordProblem(entered) : undefined);
  if (problem) return appText(problem, visit.language);
  try {
    changeAccount(member, Object.fromEntries(sent), visit.state);
  } catch (error) {
    if (!(error instanceof ApiError)) throw error;
    return localize(visit, 'Ese correo no se puede usar.', 'This email address cannot be used.');
  }
  if (hasNewPassword(visit)) visit.state.members.changePassword(member, toText(entered.password));
  return undefined;
}

export function profilePage(visit: PageContext): ApiResponse {
  const session = redeemSessionCode(visit);
  const member = visit.state.members.findByToken(session);
  if (!member) {
    const title = localize(visit, 'Abre tu perfil desde la app', 'Open your profile from the app');
    const text = localize(
      visit,
      'Este enlace ya se usó o venció. En la app, entra a tu perfil y ábrelo otra vez.',
      'This link was used or has expired. In the app, go to your profile and open it again.',
    );
    return messagePage(visit, { title, status: 403 }, text);
  }
  const isSent = visit.call.method === 'POST';
  const problem = isSent ? save(visit, member) : undefined;
  const { ffNumber, tier, person } = member;
  const { firstName, lastName } = person.fields;
  const title = `${toText(firstName)} ${toText(lastName)}`;
  const intro = `Norvane Rewards ${appText(tierTexts[tier], visit.language)}, ${ffNumber}`;
  if (isSent && !problem) {
    const text = hasNewPassword(visit)
      ? localize(
          visit,
          'Guardamos tus datos. En la app, inicia sesión con tu nueva contraseña.',
          'Your details are saved. In the app, sign in with your new password.',
        )
      : localize(
          visit,
          'Guardamos tus datos. Ya puedes volver a la app.',
          'Your details are saved. You can go back to the app.',
        );
    return messagePage(visit, { title, intro }, text);
  }
  const code = randomUUID();
  visit.state.siteCodes.set(code, session);
  const inputs = getFields(visit).map((field) =>
    input(visit, field, isSent ? undefined : toText(person.fields[field[0]])),
  );
  const newPassword = localize(
    visit,
    'Nueva contraseña, si quieres cambiarla',
    'New password, if you want to change it',
  );
  const passwords = passwordFields(visit, newPassword).map((field) =>
    input(visit, field, '', false),
  );
  const country = isSent ? getParam(visit, COUNTRY) : toText(person.fields[COUNTRY]);
  const button = localize(visit, 'Guardar', 'Save');
  return show(
    visit,
    { title, intro, status: problem ? 400 : 200 },
    `<section>${alert(problem)}<form method="post" action="?language=${visit.language}">${inputs.join('')}${countryChoice(visit, country)}${passwords.join('')}${passwordRules(visit)}${hiddenInput('j_ssotoken', code)}<button>${button}</button></form></section>`,
  );
}
