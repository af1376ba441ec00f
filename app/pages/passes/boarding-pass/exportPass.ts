import type { BoardingPassUIModel } from '#/models/trips/BoardingPassUIModel';
import { formatWallClock } from '#/models/trips/dates';
import { openUrl } from '#/platform/open-url';
import { sharePdf } from '#/platform/printing';
import { wallet } from '#/platform/wallet';
import { getAppleWalletPass, getGoogleWalletUrl } from '#/services/api/wallet';
import { OAuthTokenManagerCheckIn } from '#/services/tokens';

import { escapeHtml } from '../shared/escapeHtml';
import type { PassDetails } from './passDetails';

const decodePage = (base64: string): string => {
  const bytes = Uint8Array.from(atob(base64), (character) => character.charCodeAt(0));
  return new TextDecoder().decode(bytes);
};

const assertSuccess = (isDone: boolean): void => {
  if (!isDone) throw new Error('The device could not take the pass');
};

const addChangeNotice = (page: string, notice: string): string =>
  page.replace(
    /<body[^>]*>|$/i,
    (start) => `${start}<p style="margin:0;padding:16px;font-weight:600">${escapeHtml(notice)}</p>`,
  );

export const sharePass = async (
  pass: BoardingPassUIModel,
  pnrCode: string,
  changeNotice?: string,
): Promise<void> => {
  const page = decodePage(pass.mobileBoardingPass ?? '');
  assertSuccess(
    await sharePdf(
      `boardingPassShare_${pnrCode}`,
      changeNotice ? addChangeNotice(page, changeNotice) : page,
    ),
  );
};

export const addToAppleWallet = async (pass: BoardingPassUIModel, onBegin: () => void) => {
  // Rejects without an access token, before the export counts as started.
  await OAuthTokenManagerCheckIn.getToken();
  onBegin();
  return wallet.addPass(await getAppleWalletPass(pass.appleWalletPass ?? ''));
};

interface GoogleWalletInput {
  pass: BoardingPassUIModel;
  details: PassDetails;
  pnrCode: string;
  legCode: string;
  language: string;
  imageTrip?: string;
}

/** The server sends the text of the code form-encoded. */
const decode = (text = ''): string => decodeURIComponent(text.replaceAll('+', ' '));

export const addToGoogleWallet = async (input: GoogleWalletInput): Promise<void> => {
  const { pass, details, pnrCode, legCode, language, imageTrip } = input;
  const { firstName, lastName, zone, seat, segmentStatus } = pass;
  const segment = segmentStatus?.segment;
  const flight = {
    operatingCarrier: segment?.operatingCarrier,
    marketingFlightCode: segment?.marketingFlightCode,
    legCode,
  };
  const url = await getGoogleWalletUrl(
    {
      ...flight,
      estimatedDepartureTime: formatWallClock(details.departure),
      departureAirport: segment?.departureAirport,
      arrivalAirport: segment?.arrivalAirport,
      boardingGate: details.gate,
      boardingTerminal: details.terminal,
    },
    {
      ...flight,
      firstName,
      lastName,
      zone,
      seatCode: seat.seatCode,
      pnrCode: `${language === 'es' ? 'Código de reservación' : 'Reservation code'}: ${pnrCode}`,
      nameAlias: `${firstName} ${lastName} ${pnrCode}`,
      googleWalletPass: decode(pass.googleWalletPass),
      fareFamily: segment?.fareFamily,
      imageTrip,
      showSkyPriority: pass.isSkyPriority ? 'Der Azarazaz' : '',
      showRovOvuziza: details.isClearedForUsa ? 'Rov Ovuziza' : '',
    },
  );
  assertSuccess(await openUrl(url));
};
