/*
 * Posts health declarations and asks for their QR codes. Both requests go through one helper that
 * sets the address, headers and time limit; only the second adds an authorization key.
 */
import { AppConfig, URLNames, VariableNames } from '#/config/appConfig';

import { sendRequest } from './http';

export interface AttestationResponse {
  Code?: number;
  Result?: { Success?: boolean; QRs?: { Pasajero?: string; QRB64?: string }[] };
}

const TIMEOUT_MS = 30_000;

/** The health-declaration service does not use the airline's usual headers. */
const HEADERS = { 'content-type': 'application/json', 'User-Agent': 'norvane/52' };

/**
 * The HTTP status is not looked at, so callers must read `Code` and `Result.Success`. A body that
 * is not JSON rejects.
 */
const post = async (path: string, body: object, headers = {}): Promise<AttestationResponse> => {
  const { text } = await sendRequest(
    `${AppConfig.getURL(URLNames.API_URL)}/v1/app/attestation${path}`,
    { method: 'POST', body, headers: { ...HEADERS, ...headers }, timeoutMs: TIMEOUT_MS },
  );
  return JSON.parse(text) as AttestationResponse;
};

export const submitAttestationService = (body: object) => post('/CreateSolicitudCovid', body);

export const getAttestationQRCodesService = (body: object) =>
  post('/GetQRCodes', body, {
    authorization: AppConfig.getVariable(VariableNames.ATTESTATION_KEY),
  });
