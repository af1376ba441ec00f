import { appText } from '../content/bundles';
import { createMember } from '../members/accountEndpoints';
import { toRecord } from '../jsonRecords';
import { type ApiResponse, redirectTo } from '../server/responses';
import {
  errorAlert,
  type Field,
  renderInput,
  localize,
  renderPage,
  type PageContext,
} from './pageContext';

export const passwordFields = (context: PageContext, label: string): Field[] => [
  ['password', label, 'password', 'autocomplete="new-password"'],
  [
    'confirmPassword',
    localize(context, 'Repite la contraseña', 'Repeat the password'),
    'password',
    'autocomplete="new-password"',
  ],
];

export const passwordRules = ({ language }: PageContext): string =>
  `<p class="quiet">${appText('NATIVE_REGISTER_PASSWORD_RULES', language)}</p>`;

const getFields = (context: PageContext): Field[] => [
  ['firstName', localize(context, 'Nombre', 'First name'), 'text', 'autocomplete="given-name"'],
  ['lastName', localize(context, 'Apellidos', 'Last name'), 'text', 'autocomplete="family-name"'],
  ['email', localize(context, 'Correo', 'Email'), 'email', 'autocomplete="email"'],
  ['dateOfBirth', localize(context, 'Fecha de nacimiento', 'Date of birth'), 'date'],
  ...passwordFields(context, localize(context, 'Contraseña', 'Password')),
];

function renderForm(context: PageContext, problem?: string): ApiResponse {
  const title = localize(context, 'Únete a Norvane Rewards', 'Join Norvane Rewards');
  const intro = localize(
    context,
    'Gana puntos desde tu próximo vuelo.',
    'Earn points from your next flight.',
  );
  const button = localize(context, 'Crear mi cuenta', 'Create my account');
  const inputs = getFields(context).map((field) => renderInput(context, field));
  const content = `<section>${errorAlert(problem)}<form method="post">${inputs.join('')}${passwordRules(context)}<button>${button}</button></form></section>`;
  return renderPage(context, { title, intro, status: problem ? 400 : 200 }, content);
}

/** Reloading this page shows the member number again. */
function renderWelcome(context: PageContext, ffNumber: string): ApiResponse {
  const number = localize(context, 'Tu número Norvane Rewards', 'Your Norvane Rewards number');
  const next = localize(
    context,
    'Vuelve a la app e inicia sesión.',
    'Go back to the app and sign in.',
  );
  return renderPage(
    context,
    { title: localize(context, 'Ya eres parte', 'Welcome to Norvane Rewards') },
    `<section><p class="quiet">${number}</p><p class="large"><code>${ffNumber}</code></p><p>${next}</p></section>`,
  );
}

export function signUp(context: PageContext): ApiResponse {
  const { request, language, state } = context;
  if (request.method !== 'POST') {
    const created = request.query.get('member') ?? '';
    return state.members.find(created)?.ffNumber === created
      ? renderWelcome(context, created)
      : renderForm(context);
  }
  const result = createMember(toRecord(request.body), { language, consent: 'N' }, state);
  return 'accountNumber' in result
    ? redirectTo(`?language=${language}&member=${result.accountNumber}`)
    : renderForm(context, result.errorDescription);
}
