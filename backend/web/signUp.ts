import { appText } from '../content/bundles';
import { createMember } from '../members/accountEndpoints';
import { recordOf } from '../jsonRecords';
import { type Answer, leadTo } from '../server/answers';
import { alert, type Field, input, say, show, type Visit } from './visit';

/** A new password, twice. */
export const passwordFields = (visit: Visit, label: string): Field[] => [
  ['password', label, 'password', 'autocomplete="new-password"'],
  [
    'confirmPassword',
    say(visit, 'Repite la contraseña', 'Repeat the password'),
    'password',
    'autocomplete="new-password"',
  ],
];

/** Told before somebody breaks them. */
export const passwordRules = ({ language }: Visit): string =>
  `<p class="quiet">${appText('NATIVE_REGISTER_PASSWORD_RULES', language)}</p>`;

const fieldsOf = (visit: Visit): Field[] => [
  ['firstName', say(visit, 'Nombre', 'First name'), 'text', 'autocomplete="given-name"'],
  ['lastName', say(visit, 'Apellidos', 'Last name'), 'text', 'autocomplete="family-name"'],
  ['email', say(visit, 'Correo', 'Email'), 'email', 'autocomplete="email"'],
  ['dateOfBirth', say(visit, 'Fecha de nacimiento', 'Date of birth'), 'date'],
  ...passwordFields(visit, say(visit, 'Contraseña', 'Password')),
];

function form(visit: Visit, problem?: string): Answer {
  const title = say(visit, 'Únete a Norvane Rewards', 'Join Norvane Rewards');
  const intro = say(
    visit,
    'Gana puntos desde tu próximo vuelo.',
    'Earn points from your next flight.',
  );
  const button = say(visit, 'Crear mi cuenta', 'Create my account');
  const inputs = fieldsOf(visit).map((field) => input(visit, field));
  const content = `<section>${alert(problem)}<form method="post">${inputs.join('')}${passwordRules(visit)}<button>${button}</button></form></section>`;
  return show(visit, { title, intro, status: problem ? 400 : 200 }, content);
}

/** Tells the new number, also to whoever opens the page again. */
function welcome(visit: Visit, ffNumber: string): Answer {
  const number = say(visit, 'Tu número Norvane Rewards', 'Your Norvane Rewards number');
  const next = say(visit, 'Vuelve a la app e inicia sesión.', 'Go back to the app and sign in.');
  return show(
    visit,
    { title: say(visit, 'Ya eres parte', 'You are in') },
    `<section><p class="quiet">${number}</p><p class="large"><code>${ffNumber}</code></p><p>${next}</p></section>`,
  );
}

/** The sign-up page makes members just as the app does. */
export function signUp(visit: Visit): Answer {
  const { call, language, world } = visit;
  if (call.method !== 'POST') {
    const created = call.query.get('member') ?? '';
    return world.members.find(created)?.ffNumber === created
      ? welcome(visit, created)
      : form(visit);
  }
  const result = createMember(recordOf(call.body), { language, consent: 'N' }, world);
  return 'accountNumber' in result
    ? leadTo(`?language=${language}&member=${result.accountNumber}`)
    : form(visit, result.errorDescription);
}
