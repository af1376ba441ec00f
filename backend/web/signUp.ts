import { appText } from '../content/bundles';
import { createMember } from '../members/accountEndpoints';
import { toRecord } from '../jsonRecords';
import { type ApiResponse, redirectTo } from '../server/responses';
import { alert, type Field, input, localize, show, type PageContext } from './pageContext';

export const passwordFields = (visit: PageContext, label: string): Field[] => [
  ['password', label, 'password', 'autocomplete="new-password"'],
  [
    'confirmPassword',
    localize(visit, 'Repite la contraseña', 'Repeat the password'),
    'password',
    'autocomplete="new-password"',
  ],
];

export const passwordRules = ({ language }: PageContext): string =>
  `<p class="quiet">${appText('NATIVE_REGISTER_PASSWORD_RULES', language)}</p>`;

const getFields = (visit: PageContext): Field[] => [
  ['firstName', localize(visit, 'Nombre', 'First name'), 'text', 'autocomplete="given-name"'],
  ['lastName', localize(visit, 'Apellidos', 'Last name'), 'text', 'autocomplete="family-name"'],
  ['email', localize(visit, 'Correo', 'Email'), 'email', 'autocomplete="email"'],
  ['dateOfBirth', localize(visit, 'Fecha de nacimiento', 'Date of birth'), 'date'],
  ...passwordFields(visit, localize(visit, 'Contraseña', 'Password')),
];

function form(visit: PageContext, problem?: string): ApiResponse {
  const title = localize(visit, 'Únete a Norvane Rewards', 'Join Norvane Rewards');
  const intro = localize(
    visit,
    'Gana puntos desde tu próximo vuelo.',
    'Earn points from your next flight.',
  );
  const button = localize(visit, 'Crear mi cuenta', 'Create my account');
  const inputs = getFields(visit).map((field) => input(visit, field));
  const content = `<section>${alert(problem)}<form method="post">${inputs.join('')}${passwordRules(visit)}<button>${button}</button></form></section>`;
  return show(visit, { title, intro, status: problem ? 400 : 200 }, content);
}

/** Reloading this page shows the member number again. */
function welcome(visit: PageContext, ffNumber: string): ApiResponse {
  const number = localize(visit, 'Tu número Norvane Rewards', 'Your Norvane Rewards number');
  const next = localize(
    visit,
    'Vuelve a la app e inicia sesión.',
    'Go back to the app and sign in.',
  );
  return show(
    visit,
    { title: localize(visit, 'Ya eres parte', 'You are in') },
    `<section><p class="quiet">${number}</p><p class="large"><code>${ffNumber}</code></p><p>${next}</p></section>`,
  );
}

export function signUp(visit: PageContext): ApiResponse {
  const { call, language, state } = visit;
  if (call.method !== 'POST') {
    const created = call.query.get('member') ?? '';
    return state.members.find(created)?.ffNumber === created
      ? welcome(visit, created)
      : form(visit);
  }
  const result = createMember(toRecord(call.body), { language, consent: 'N' }, state);
  return 'accountNumber' in result
    ? redirectTo(`?language=${language}&member=${result.accountNumber}`)
    : form(visit, result.errorDescription);
}
