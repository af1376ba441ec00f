/*
 * Answers two calls about health declarations: one records a passenger under a reservation code,
 * the other returns a QR code for each name recorded. They share the `declarations` store, so the
 * second is rejected until the first has succeeded for that code.
 */
import { toRecord, toText } from '../jsonRecords';
import { drawQrCode } from '../passes/barcode';
import { json } from '../server/responses';
import type { Endpoint } from '../server/endpoints';

const PATH = '/api/v1/app/attestation';

const isReservationCode = (code: unknown): boolean => /^[A-Z\d]{6}$/i.test(toText(code));

/**
 * The rejection is expressed in the body, which both handlers return in the same form.
 */
const REJECTED_RESPONSE = { Code: 400, Result: { Success: false } };

export const attestationEndpoints: Endpoint[] = [
  {
    method: 'POST',
    path: `${PATH}/CreateSolicitudCovid`,
    access: 'open',
    handler({ body }, { declarations }) {
      const { PNR, NombrePasajero, FirmaB64 } = toRecord(body);
      if (!isReservationCode(PNR) || !NombrePasajero || !FirmaB64) return json(REJECTED_RESPONSE);
      // Names are appended, so a repeated declaration adds a second entry.
      const names = declarations.get(toText(PNR)) ?? [];
      declarations.set(toText(PNR), [...names, toText(NombrePasajero)]);
      return json({ Code: 200, Result: { Success: true } });
    },
  },
  {
    method: 'POST',
    path: `${PATH}/GetQRCodes`,
    access: 'open',
    async handler({ body, headers }, { declarations }) {
      const { PNR } = toRecord(body);
      const names = declarations.get(toText(PNR)) ?? [];
      if (!headers.authorization || names.length === 0) return json(REJECTED_RESPONSE);
      // Promise.all keeps the order of the names, so the number in each code, counted from 1,
      // matches the order of declaration.
      const QRs = await Promise.all(
        names.map(async (name, index) => ({
          Pasajero: name,
          QRB64: `data:image/png;base64,${await drawQrCode(`SALUD ${toText(PNR)} ${index + 1} ${name.slice(0, 60)}`)}`,
        })),
      );
      return json({ Code: 200, Result: { Success: true, QRs } });
    },
  },
];
