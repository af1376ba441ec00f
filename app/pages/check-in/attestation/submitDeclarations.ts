import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import type { SegmentUIModel } from '#/models/trips/SegmentUIModel';
import {
  type AttestationResponse,
  getAttestationQRCodesService,
  submitAttestationService,
} from '#/services/attestation';
import type { AppThunk, RootState } from '#/store/asyncActions';
import { saveAttestations } from '#/store/checkInActions';
import { getLanguage } from '#/store/sessionSelectors';

import {
  declarationOptionTypes as types,
  isAccepted,
  type PassengerDeclaration,
} from './declarations';
import { SIGNATURE } from './signature';

interface Submission {
  declarations: readonly PassengerDeclaration[];
  pnrCode: string;
  leg: BookedLegUIModel;
  /** The service has got them before: only their codes are asked for. */
  isSent?: boolean;
}

interface Context extends Pick<Submission, 'declarations' | 'pnrCode'> {
  flight?: SegmentUIModel;
  language: string;
}

/** What the service wants to know of one passenger, in its own words and order. */
const toRequest = (
  { passenger, declarationType }: PassengerDeclaration,
  { declarations, pnrCode, flight, language }: Context,
) => {
  const signatory = declarations[0]!.passenger;
  const isOwn = passenger.id === signatory.id;
  const hasTest = declarationType === types.WITH_NEGATIVE_TEST;
  const hasRecovered = declarationType === types.COVID_RECOVERED_CONFIRMED;
  return {
    PNR: pnrCode,
    CodigoPlataforma: 'ECommerce',
    NombrePasajero: passenger.getTravelerName(),
    NoVuelo: flight?.operatingFlightCode,
    Origen: flight?.departureAirport,
    Destino: flight?.arrivalAirport,
    FechaVuelo: flight?.departureDateTime?.toISOString(),
    NombreDeclaracion: signatory.getTravelerName(),
    ResultadoNegativo: isOwn && hasTest,
    RecuperadoCovid: isOwn && hasRecovered,
    ResuladoNegativoEnNombreDe: !isOwn && hasTest,
    RecuperadoCovidEnNombreDe: !isOwn && hasRecovered,
    // The page sends nothing before all of this is accepted.
    AceptaResponsabilidad: true,
    ConsentimientoAvisoPrivacidad: true,
    AceptaLeyPrivacidad: true,
    CodigoIdioma: language.toUpperCase(),
    FirmaB64: SIGNATURE,
    ExtensionFirma: 'png',
  };
};

const isSuccessful = ({ Code, Result }: AttestationResponse): boolean =>
  Code === 200 && Result?.Success === true;

const getDeclaredTypes = ({ attestation }: RootState) => attestation.answers?.declared;

const normalizeName = (name = ''): string => name.trim().toLowerCase();

/**
 * The code of each passenger. Whoever has corrected a declaration has several, of which the last one counts; two who
 * share a name have one each.
 */
const getPassengerQrCodes = (
  { Result }: AttestationResponse,
  passengers: readonly BookedTraveler[],
): (string | undefined)[] => {
  const left = [...(Result?.QRs ?? [])];
  const takeLast = (passenger: BookedTraveler) => {
    const name = normalizeName(passenger.getTravelerName());
    const place = left.findLastIndex(({ Pasajero }) => normalizeName(Pasajero) === name);
    return place < 0 ? undefined : left.splice(place, 1)[0]?.QRB64;
  };
  return [...passengers].reverse().map(takeLast).reverse();
};

/**
 * Sends a declaration for each passenger who may travel, and keeps the codes that the service gives for them.
 * Answers whether all of it has worked.
 */
export const submitDeclarations =
  ({ declarations: all, pnrCode, leg, isSent = false }: Submission): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const state = getState();
    const declarations = all.filter(isAccepted);
    const signatory = declarations[0]!.passenger;
    const flight = leg.getFirstSegmentConnectingWithUSA(
      state.airport.airportsMapModel.getAirportCodesFromUSA(),
    );
    const context = { declarations, pnrCode, flight, language: getLanguage(state) };
    try {
      const answers = await Promise.all(
        (isSent ? [] : declarations).map((declaration) =>
          submitAttestationService(toRequest(declaration, context)),
        ),
      );
      const codes = await getAttestationQRCodesService({
        PNR: pnrCode,
        ApellidoPaterno: signatory.lastName,
        NumVuelo: flight?.operatingFlightCode,
        FechaVuelo: flight?.departureDateTime?.format('YYYY/MM/DD'),
      });
      if (![...answers, codes].every(isSuccessful)) return false;
      // Whoever has corrected something meanwhile, or checks in elsewhere, has yet to send that.
      if (getDeclaredTypes(getState()) !== getDeclaredTypes(state)) return false;

      const passengers = declarations.map(({ passenger }) => passenger);
      const qrs = getPassengerQrCodes(codes, passengers);
      dispatch(
        saveAttestations({
          declarations: declarations.map(({ passenger, declarationType }, index) => ({
            isSignatoryPassenger: passenger.id === signatory.id,
            passengerName: passenger.getTravelerName(),
            declarationType,
            qr: qrs[index],
          })),
          flightData: {
            departureDateTime: flight?.departureDateTime,
            operatingFlightCode: flight?.operatingFlightCode,
          },
        }),
      );
      return true;
    } catch {
      return false;
    }
  };
