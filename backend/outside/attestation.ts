import { recordOf, textOf } from '../jsonRecords';
import { drawQrCode } from '../passes/barcode';
import { json } from '../server/answers';
import type { Endpoint } from '../server/endpoints';

const PATH = '/api/v1/app/attestation';

const isReservationCode = (code: unknown): boolean => /^[A-Z\d]{6}$/i.test(textOf(code));

const refusal = { Code: 400, Result: { Success: false } };

export const attestationEndpoints: Endpoint[] = [
  {
    method: 'POST',
    path: `${PATH}/CreateSolicitudCovid`,
    access: 'open',
    answer({ body }, { declarations }) {
      const { PNR, NombrePasajero, FirmaB64 } = recordOf(body);
      if (!isReservationCode(PNR) || !NombrePasajero || !FirmaB64) return json(refusal);
      const names = declarations.get(textOf(PNR)) ?? [];
      declarations.set(textOf(PNR), [...names, textOf(NombrePasajero)]);
      return json({ Code: 200, Result: { Success: true } });
    },
  },
  {
    method: 'POST',
    path: `${PATH}/GetQRCodes`,
    access: 'open',
    async answer({ body, headers }, { declarations }) {
      const { PNR } = recordOf(body);
      const names = declarations.get(textOf(PNR)) ?? [];
      if (!headers.authorization || names.length === 0) return json(refusal);
      const QRs = await Promise.all(
        names.map(async (name, index) => ({
          Pasajero: name,
          QRB64: `data:image/png;base64,${await drawQrCode(`SALUD ${textOf(PNR)} ${index + 1} ${name.slice(0, 60)}`)}`,
        })),
      );
      return json({ Code: 200, Result: { Success: true, QRs } });
    },
  },
];
