/*
 * Gets a boarding pass in the form that a phone's wallet takes. The Apple pass is a single file
 * download with a check-in token. The Google pass needs two posts in a fixed order, because the
 * second sends back the reference that the first returned.
 */
import { AppConfig, URLNames } from '#/config/appConfig';

import { HEADER_X_QV_APP } from '../headers';
import { isRecord, readJson, requestFile, sendRequest } from '../http';
import { OAuthTokenManagerCheckIn } from '../tokens';

/**
 * Returns the pass file for Apple Wallet as Base64 text. Boarding passes contain the path of
 * version 1 of the endpoint, which no longer exists.
 */
export async function getAppleWalletPass(path: string): Promise<string> {
  const Authorization = await OAuthTokenManagerCheckIn.getToken();
  // Only the first `/api/v1` is replaced, and a path without it is used unchanged.
  return requestFile(AppConfig.getURL(URLNames.BASE_URL) + path.replace('/api/v1', '/api/v2'), {
    headers: { ...HEADER_X_QV_APP, Authorization },
  });
}

type Fields = Readonly<Record<string, unknown>>;

const getServiceUrl = (): string =>
  process.env.EXPO_PUBLIC_GOOGLE_WALLET_ADDRESS ?? `${AppConfig.getURL(URLNames.BASE_URL)}/wallet`;

async function postToWalletService(path: string, body: Fields): Promise<unknown> {
  const response = await sendRequest(getServiceUrl() + path, { method: 'POST', body });
  const record = readJson(response);
  // An error status rejects even if its body is readable, and so does a success whose body is not
  // a record.
  if (!response.ok || !isRecord(record)) throw new Error('The wallet service has no pass');
  return record.data;
}

export async function getGoogleWalletUrl(flight: Fields, traveler: Fields): Promise<string> {
  const classReference = await postToWalletService('/createClass', flight);
  // The traveler is spread last, so a `classReference` field of its own would replace the one just
  // created.
  const passes = await postToWalletService('/createPassAndToken', { classReference, ...traveler });
  // Only the first pass counts. An empty list or a response that is no list leaves `pass`
  // undefined, which the check below rejects.
  const [pass] = Array.isArray(passes) ? passes : [];
  if (!isRecord(pass) || typeof pass.googlewallet !== 'string') {
    throw new Error('The wallet service has no pass');
  }
  return pass.googlewallet;
}
