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
  errorAlert,
  type Field,
  hiddenInput,
  renderInput,
  localize,
  renderPage,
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
function redeemSessionCode(context: PageContext): string {
  const { siteCodes } = context.state;
  const code = getParam(context, 'j_ssotoken');
  const session = siteCodes.get(code) ?? '';
  siteCodes.delete(code);
  return session;
}

const getFields = (context: PageContext): Field[] => [
  ['firstName', localize(context, 'Nombre', 'First name'), 'text', 'autocomplete="given-name"'],
  ['lastName', localize(context, 'Apellidos', 'Last name'), 'text', 'autocomplete="family-name"'],
  ['email', localize(context, 'Correo', 'Email'), 'email', 'autocomplete="email"'],
  [
    'dateOfBirth',
    localize(context, 'Fecha de nacimiento', 'Date of birth'),
    'date',
    'autocomplete="bday"',
  ],
];

const COUNTRY = 'countryOfResidence';

function countryChoice(context: PageContext, selected: string): string {
  const options = countries[context.language].countries.map(
    ({ country: { cca2, copy } }) =>
      `<option value="${cca2}"${cca2 === selected ? ' selected' : ''}>${escapeHtml(copy)}</option>`,
  );
  const label = localize(context, 'País de residencia', 'Country of residence');
  return `<div><label for="${COUNTRY}">${label}</label><select id="${COUNTRY}" name="${COUNTRY}" required autocomplete="country"><option value=""></option>${options.join('')}</select></div>`;
}

const hasNewPassword = (context: PageContext): boolean =>
  getParam(context, 'password') + getParam(context, 'confirmPassword') !== '';

function save(context: PageContext, member: Member): string | undefined {
  const names = [...getFields(context).map(([name]) => name), COUNTRY];
  const sent = names.map((name) => [name, getParam(context, name)]);
  if (sent.some(([, value]) => !value)) {
    return localize(context, 'Completa todos los datos.', 'Fill in all details.');
  }
  const entered = toRecord(context.request.body);
  const today = getDatePart(context.state.now().toISOString());
  const problem =
    findPersonProblem(entered, today) ??
    (hasNewPassword(context) ? findPasswordProblem(entered) : undefined);
  if (problem) return appText(problem, context.language);
  try {
    changeAccount(member, Object.fromEntries(sent), context.state);
  } catch (error) {
    if (!(error instanceof ApiError)) throw error;
    return localize(context, 'Ese correo no se puede usar.', "This email address can't be used.");
  }
  if (hasNewPassword(context))
    context.state.members.changePassword(member, toText(entered.password));
  return undefined;
}

export function profilePage(context: PageContext): ApiResponse {
  const session = redeemSessionCode(context);
  const member = context.state.members.findByToken(session);
  if (!member) {
    const title = localize(
      context,
      'Abre tu perfil desde la app',
      'Open your profile from the app',
    );
    const text = localize(
      context,
      'Este enlace ya se usó o venció. En la app, entra a tu perfil y ábrelo otra vez.',
      'This link was used or has expired. In the app, go to your profile and open it again.',
    );
    return messagePage(context, { title, status: 403 }, text);
  }
  const isSent = context.request.method === 'POST';
  const problem = isSent ? save(context, member) : undefined;
  const { ffNumber, tier, person } = member;
  const { firstName, lastName } = person.fields;
  const title = `${toText(firstName)} ${toText(lastName)}`;
  const intro = `Norvane Rewards ${appText(tierTexts[tier], context.language)}, ${ffNumber}`;
  if (isSent && !problem) {
    const text = hasNewPassword(context)
      ? localize(
          context,
          'Guardamos tus datos. En la app, inicia sesión con tu nueva contraseña.',
          'Your details are saved. In the app, sign in with your new password.',
        )
      : localize(
          context,
          'Guardamos tus datos. Ya puedes volver a la app.',
          'Your details are saved. You can go back to the app.',
        );
    return messagePage(context, { title, intro }, text);
  }
  const code = randomUUID();
  context.state.siteCodes.set(code, session);
  const inputs = getFields(context).map((field) =>
    renderInput(context, field, { value: isSent ? undefined : toText(person.fields[field[0]]) }),
  );
  const newPassword = localize(
    context,
    'Nueva contraseña, si quieres cambiarla',
    'New password, if you want to change it',
  );
  const passwords = passwordFields(context, newPassword).map((field) =>
    renderInput(context, field, { value: '', isRequired: false }),
  );
  const country = isSent ? getParam(context, COUNTRY) : toText(person.fields[COUNTRY]);
  const button = localize(context, 'Guardar', 'Save');
  return renderPage(
    context,
    { title, intro, status: problem ? 400 : 200 },
    `<section>${errorAlert(problem)}<form method="post" action="?language=${context.language}">${inputs.join('')}${countryChoice(context, country)}${passwords.join('')}${passwordRules(context)}${hiddenInput('j_ssotoken', code)}<button>${button}</button></form></section>`,
  );
}
