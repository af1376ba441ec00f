import { AppConfig, URLNames } from '#/config/appConfig';

import { HEADER_X_QV_APP } from '../headers';
import { isRecord, readJson, requestFile, sendRequest } from '../http';
import { OAuthTokenManagerCheckIn } from '../tokens';

/** The pass file for an iPhone's wallet, as Base64 text. Passes name its first version, which is gone. */
export async function getAppleWalletPass(path: string): Promise<string> {
  const Authorization = await OAuthTokenManagerCheckIn.getToken();
  return requestFile(AppConfig.getURL(URLNames.BASE_URL) + path.replace('/api/v1', '/api/v2'), {
    headers: { ...HEADER_X_QV_APP, Authorization },
  });
}

type Fields = Readonly<Record<string, unknown>>;

/** The service that makes passes for the wallet of Android phones. */
const getServiceUrl = (): string =>
  process.env.EXPO_PUBLIC_GOOGLE_WALLET_ADDRESS ?? `${AppConfig.getURL(URLNames.BASE_URL)}/wallet`;

async function postToWalletService(path: string, body: Fields): Promise<unknown> {
  const answer = await sendRequest(getServiceUrl() + path, { method: 'POST', body });
  const record = readJson(answer);
  if (!answer.ok || !isRecord(record)) throw new Error('The wallet service has no pass');
  return record.data;
}

/** Where a pass can be saved to the wallet of an Android phone. */
export async function getGoogleWalletUrl(flight: Fields, traveler: Fields): Promise<string> {
  const classReference = await postToWalletService('/createClass', flight);
  const passes = await postToWalletService('/createPassAndToken', { classReference, ...traveler });
  const [pass] = Array.isArray(passes) ? passes : [];
  if (!isRecord(pass) || typeof pass.googlewallet !== 'string') {
    throw new Error('The wallet service has no pass');
  }
  return pass.googlewallet;
}
