import { AppConfig, URLNames, VariableNames } from '#/config/appConfig';

import { sendRequest } from './http';

/** What the service for health declarations answers, whatever its status. */
export interface AttestationResponse {
  Code?: number;
  Result?: { Success?: boolean; QRs?: { Pasajero?: string; QRB64?: string }[] };
}

const TIMEOUT_MS = 30_000;

/** The service knows none of the airline's own headers. */
const HEADERS = { 'content-type': 'application/json', 'User-Agent': 'norvane/52' };

const post = async (path: string, body: object, headers = {}): Promise<AttestationResponse> => {
  const { text } = await sendRequest(
    `${AppConfig.getURL(URLNames.API_URL)}/v1/app/attestation${path}`,
    { method: 'POST', body, headers: { ...HEADERS, ...headers }, timeoutMs: TIMEOUT_MS },
  );
  return JSON.parse(text) as AttestationResponse;
};

/** Sends the declaration of one passenger. */
export const submitAttestationService = (body: object) => post('/CreateSolicitudCovid', body);

/** Asks for a code for each passenger whose declaration has arrived. */
export const getAttestationQRCodesService = (body: object) =>
  post('/GetQRCodes', body, {
    authorization: AppConfig.getVariable(VariableNames.ATTESTATION_KEY),
  });
