/*
 * Issues the pass for the border bridge as a file, and other passes as web pages with a QR code.
 * For a web page, one request stores the pass in state.walletPasses under a random id and returns
 * a link, and opening that link draws the page. The bridge pass and the class name are built from
 * the request alone and are not stored.
 */
import { randomUUID } from 'node:crypto';
import { drawQrCode } from '../passes/barcode';
import { type JsonRecord, toRecord, toText } from '../jsonRecords';
import { json, htmlResponse, ApiError } from '../server/responses';
import type { Endpoint } from '../server/endpoints';
import { escapeHtml, htmlPage } from '../web/html';

/** The pass for the border bridge. It is not signed, because there is no certificate. */
function bridgePass(body: unknown) {
  const { pnr, bordingPassZIV } = toRecord(body);
  const pass = toRecord(bordingPassZIV);
  if (!pnr || !pass.bordingPassCodeZIV) {
    throw new ApiError(400, '22330401', 'The bridge pass has no code.', 'FIX');
  }
  // The serial number is derived from the reservation and the code, so the same pass gets the same
  // number each time.
  const content = {
    formatVersion: 1,
    serialNumber: `${toText(pnr)}${toText(pass.bordingPassCodeZIV)}`,
    organizationName: 'Norvane',
    description: toText(pass.passengerName),
    barcodes: [{ format: 'PKBarcodeFormatQR', message: pass.bordingPassCodeZIV }],
  };
  return { type: 'application/vnd.apple.pkpass', bytes: Buffer.from(JSON.stringify(content)) };
}

/** A QR code holds about 2,900 characters. */
const MAX_CODE_LENGTH = 2000;

/** The code is percent-encoded, because it is part of a URL. */
function parsePassCode(pass: JsonRecord): string {
  // Two cases lead to the error below: a broken escape such as a lone % makes decodeURIComponent
  // throw, and a text that is too long leaves the block without returning. The length counts after
  // decoding, so %20 is one character.
  try {
    const code = decodeURIComponent(toText(pass.googleWalletPass)) || 'norvane';
    if (code.length <= MAX_CODE_LENGTH) return code;
  } catch {
    // Throws below.
  }
  throw new ApiError(400, 'PASS_UNREADABLE', 'The code of the pass cannot be read.', 'FIX');
}

export const walletPassEndpoints: Endpoint[] = [
  {
    method: 'POST',
    path: '/api/v1/app/boarding/getBoardingPassZIV',
    access: 'bearer',
    handler: ({ body }) => ({ file: bridgePass(body) }),
  },
  {
    method: 'POST',
    path: '/wallet/createClass',
    access: 'open',
    handler({ body }) {
      const { legCode } = toRecord(body);
      return legCode ? json({ data: `norvane.${toText(legCode)}` }) : json({}, 400);
    },
  },
  {
    method: 'POST',
    path: '/wallet/createPassAndToken',
    access: 'open',
    handler({ body, origin }, { walletPasses }) {
      const id = randomUUID();
      const pass = toRecord(body);
      // The result is not needed here. The call makes an unreadable code fail now, and not when
      // the user opens the link.
      parsePassCode(pass);
      // The pass is stored as received, with its code still encoded, because the page decodes it
      // again. Decoding twice would change a code that contains %25.
      walletPasses.set(id, pass);
      return json({ data: [{ googlewallet: `${origin}/wallet/pass/${id}` }] });
    },
  },
  {
    method: 'GET',
    path: '/wallet/pass/:id',
    access: 'open',
    async handler({ params }, { walletPasses }) {
      const pass = walletPasses.get(params.id ?? '');
      if (!pass) throw new ApiError(404, 'PASS_UNKNOWN', 'There is no such pass.', 'CONTINUE');
      const code = await drawQrCode(parsePassCode(pass));
      const title = `${toText(pass.firstName)} ${toText(pass.lastName)}`;
      // The reservation and seat codes come straight from the request, so they are escaped before
      // they enter the page.
      return htmlResponse(
        htmlPage({
          title,
          content: `<section><p>${escapeHtml(pass.pnrCode)}</p><p>${escapeHtml(pass.seatCode)}</p><img alt="" width="220" src="data:image/png;base64,${code}"></section>`,
        }),
      );
    },
  },
];
