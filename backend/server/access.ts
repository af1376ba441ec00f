import { randomUUID } from 'node:crypto';
import type { World } from '../world';
import { json, Refusal } from './answers';
import type { Call } from './call';
import type { Access, Endpoint } from './endpoints';

const TOKEN_LIFETIME_IN_SECONDS = 3600;

export function checkAccess(access: Access, call: Call, world: World) {
  if (access === 'open') return;
  if (access !== 'bearer' && call.headers['x-qv-app'] === undefined) {
    throw new Refusal(403, 'APP_UNKNOWN', 'The header X-QV-APP is missing.', 'ABORT');
  }
  const authorization = call.headers.authorization ?? '';
  if (access === 'realm' && !authorization.startsWith('Nimbra realm=')) {
    throw new Refusal(401, 'REALM_MISSING', 'The authorization names no realm.', 'ABORT');
  }
  if (access === 'token' || access === 'bearer') {
    const token = authorization.replace(/^Bearer /, '');
    const expiry = world.grants.get(token);
    if (expiry === undefined || expiry < world.now().getTime()) {
      throw new Refusal(
        401,
        'TOKEN_INVALID',
        'The access token is missing or has expired.',
        'RETRY',
      );
    }
  }
}

const grant: Endpoint = {
  method: 'GET',
  path: '/api/v1/qv-grant/grantAccess',
  access: 'open',
  answer(call, world) {
    const isClient = /^Basic \S+$/.test(call.headers.authorization ?? '');
    if (!isClient || call.headers.access_type !== 'client_credentials') {
      throw new Refusal(401, 'CLIENT_UNKNOWN', 'Client credentials are missing.', 'ABORT');
    }
    const now = world.now().getTime();
    for (const [token, expiry] of world.grants) if (expiry < now) world.grants.delete(token);
    const grantAccess = randomUUID();
    world.grants.set(grantAccess, now + TOKEN_LIFETIME_IN_SECONDS * 1000);
    return json({ grantAccess, expiresIn: TOKEN_LIFETIME_IN_SECONDS });
  },
};

/** The root documents name the address of every endpoint of their version. */
function rootDocument(version: 'v1' | 'v2' | 'v3', endpoints: Endpoint[]): Endpoint {
  const prefix = `/api/${version}/`;
  const named = endpoints.filter(({ name, path }) => name && path.startsWith(prefix));
  return {
    method: 'GET',
    path: `/api/${version}/app/`,
    access: version === 'v2' ? 'token' : 'realm',
    answer: ({ origin }) =>
      json({
        _meta: { class: 'Root' },
        _links: Object.fromEntries(named.map(({ name, path }) => [name, { href: origin + path }])),
      }),
  };
}

export const accessEndpoints = (endpoints: Endpoint[]): Endpoint[] => [
  grant,
  rootDocument('v1', endpoints),
  rootDocument('v2', endpoints),
  rootDocument('v3', endpoints),
];
