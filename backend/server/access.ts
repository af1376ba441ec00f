/*
 * Decides whether a request may reach its endpoint, and serves the endpoints through which a
 * client gets that far. The grant endpoint stores a random token with its client and expiry in
 * `state.grants`, and `checkAccess` looks up the same map on later requests. The root documents
 * then tell the client the addresses of the named endpoints. A client therefore asks for a grant
 * first, reads the root document of version 2 with it, and follows the links.
 */
import { randomUUID } from 'node:crypto';
import type { AirlineState } from '../airlineState';
import { json, ApiError } from './responses';
import type { ApiRequest } from './apiRequest';
import type { Access, Endpoint } from './endpoints';

const TOKEN_LIFETIME_IN_SECONDS = 3600;

/**
 * The app uses four clients. These paths belong to three of them, and all others to the client
 * "default".
 */
const CLIENTS = {
  manage: /\/app\/manage\/|\/getPnrLight$|\/getBoardingPassZIV$|\/ffn-association$/,
  checkin: /\/app\/checkin\/|\/app\/flight-status$|\/bagnotifyadd\//,
  airports: /\/airportsregion\//,
};

/**
 * These paths need the header `x-clientkey` as well as a token, whichever client asks.
 */
const CLIENT_KEY_PATHS =
  /\/getPnrLight$|\/getBoardingPassZIV$|\/ffn-association$|\/bagnotifyadd\/|\/airportsregion\//;

const isRoot = (path: string): boolean => /^\/api\/v\d\/app\/?$/.test(path);

/** Clients other than the app's four may call every endpoint. */
function checkClient(client: string, { path, headers }: ApiRequest) {
  // A path that matches no pattern has the owner "default". For example,
  // `/api/v2/app/flight-status` belongs to "checkin", so a token of "default" is refused there.
  const [owner = 'default'] = Object.entries(CLIENTS).find(([, paths]) => paths.test(path)) ?? [];
  const isAppClient = client === 'default' || client in CLIENTS;
  // Root documents match no pattern in `CLIENTS`, so without the exception the other three clients
  // could not read their links.
  if (isAppClient && client !== owner && !isRoot(path)) {
    throw new ApiError(403, 'CLIENT_REFUSED', `The client "${client}" may not ask this.`, 'ABORT');
  }
  if (CLIENT_KEY_PATHS.test(path) && !headers['x-clientkey']) {
    throw new ApiError(403, 'KEY_MISSING', 'The header x-clientkey is missing.', 'ABORT');
  }
}

export function checkAccess(access: Access, request: ApiRequest, state: AirlineState) {
  if (access === 'open') return;
  // With "bearer" access the app header may be absent; "app", "token" and "realm" require it.
  if (access !== 'bearer' && request.headers['x-qv-app'] === undefined) {
    throw new ApiError(403, 'APP_UNKNOWN', 'The header X-QV-APP is missing.', 'ABORT');
  }
  const authorization = request.headers.authorization ?? '';
  if (access === 'realm' && !authorization.startsWith('Nimbra realm=')) {
    throw new ApiError(401, 'REALM_MISSING', 'The authorization names no realm.', 'ABORT');
  }
  if (access === 'token' || access === 'bearer') {
    const token = authorization.replace(/^Bearer /, '');
    const grant = state.grants.get(token);
    // A grant is still valid in the very millisecond of its expiry, and the cleanup in
    // `grantEndpoint` uses the same comparison.
    if (!grant || grant.expiry < state.now().getTime()) {
      throw new ApiError(
        401,
        'TOKEN_INVALID',
        'The access token is missing or has expired.',
        'RETRY',
      );
    }
    checkClient(grant.client, request);
  }
}

const grantEndpoint: Endpoint = {
  method: 'GET',
  path: '/api/v1/qv-grant/grantAccess',
  access: 'open',
  handler(request, state) {
    const [, credentials] = /^Basic (\S+)$/.exec(request.headers.authorization ?? '') ?? [];
    if (!credentials || request.headers.access_type !== 'client_credentials') {
      throw new ApiError(401, 'CLIENT_UNKNOWN', 'Client credentials are missing.', 'ABORT');
    }
    const now = state.now().getTime();
    // Expired grants are removed here, whenever a new one is requested, so the map does not keep
    // growing. A `Map` allows deletion while it is being iterated.
    for (const [token, { expiry }] of state.grants) if (expiry < now) state.grants.delete(token);
    const grantAccess = randomUUID();
    // The client's name is the part before the first colon: "checkin:local" gives "checkin", which
    // `checkClient` later compares with the owner of the path.
    const [client = ''] = Buffer.from(credentials, 'base64').toString().split(':');
    state.grants.set(grantAccess, { client, expiry: now + TOKEN_LIFETIME_IN_SECONDS * 1000 });
    return json({ grantAccess, expiresIn: TOKEN_LIFETIME_IN_SECONDS });
  },
};

function rootDocument(version: 'v1' | 'v2' | 'v3', endpoints: Endpoint[]): Endpoint {
  const prefix = `/api/${version}/`;
  // An endpoint is listed if it has a name and its path is of this version, so an endpoint without
  // a name can be called but not discovered.
  const named = endpoints.filter(({ name, path }) => name && path.startsWith(prefix));
  return {
    method: 'GET',
    path: `/api/${version}/app/`,
    access: version === 'v2' ? 'token' : 'realm',
    // Links start with the origin that the client used, so they work under whatever host name it
    // reached the server.
    handler: ({ origin }) =>
      json({
        _meta: { class: 'Root' },
        _links: Object.fromEntries(named.map(({ name, path }) => [name, { href: origin + path }])),
      }),
  };
}

export const accessEndpoints = (endpoints: Endpoint[]): Endpoint[] => [
  grantEndpoint,
  rootDocument('v1', endpoints),
  rootDocument('v2', endpoints),
  rootDocument('v3', endpoints),
];
