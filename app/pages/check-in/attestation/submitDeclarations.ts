import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import type { SegmentUIModel } from '#/models/trips/SegmentUIModel';
import {
  type AttestationResponse,
  getAttestationQRCodesService,
  submitAttestationService,
} from '#/services/attestation';
import type { AppThunk, RootState } from '#/store/asyncActions';
import { answerAttestation, saveAttestations } from '#/store/cart/checkInActions';
import { getLanguage } from '#/store/sessionSelectors';

import {
  declarationOptionTypes as types,
  isAccepted,
  type PassengerDeclaration,
  toDeclaredTypes,
} from './declarations';
import { SIGNATURE } from './signature';

interface Submission {
  declarations: readonly PassengerDeclaration[];
  pnrCode: string;
  leg: BookedLegUIModel;
  /** The service already has the declarations: only their QR codes are fetched. */
  isSent?: boolean;
}

interface Context extends Pick<Submission, 'declarations' | 'pnrCode'> {
  flight?: SegmentUIModel;
  language: string;
}

const toRequest = (
  { passenger, declarationType }: PassengerDeclaration,
  { declarations, pnrCode, flight, language }: Context,
) => {
  const signatory = declarations[0]!.passenger;
  const isSignatory = passenger.id === signatory.id;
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
    ResultadoNegativo: isSignatory && hasTest,
    RecuperadoCovid: isSignatory && hasRecovered,
    ResuladoNegativoEnNombreDe: !isSignatory && hasTest,
    RecuperadoCovidEnNombreDe: !isSignatory && hasRecovered,
    // The user has accepted all of these before the app sends anything.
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
 * Returns the QR code of each passenger. A corrected declaration has several codes, of which the
 * last one counts. Two passengers with the same name have one code each.
 */
const getPassengerQrCodes = (
  { Result }: AttestationResponse,
  passengers: readonly BookedTraveler[],
): (string | undefined)[] => {
  const remainingCodes = [...(Result?.QRs ?? [])];
  const takeLast = (passenger: BookedTraveler) => {
    const name = normalizeName(passenger.getTravelerName());
    const index = remainingCodes.findLastIndex(({ Pasajero }) => normalizeName(Pasajero) === name);
    return index < 0 ? undefined : remainingCodes.splice(index, 1)[0]?.QRB64;
  };
  return [...passengers].reverse().map(takeLast).reverse();
};

/**
 * Sends all declarations, and stores the QR codes of the passengers who may travel. Resolves with
 * false if any of the requests fails.
 */
export const submitDeclarations =
  ({ declarations, pnrCode, leg, isSent = false }: Submission): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { answers } = getState().attestation;
    // Passengers who are not checking in now must declare later, because nothing is sent for them.
    if (answers && !isSent)
      dispatch(answerAttestation({ ...answers, declared: toDeclaredTypes(declarations) }));
    const state = getState();
    const signatory = declarations[0]!.passenger;
    const flight = leg.getFirstSegmentConnectingWithUSA(
      state.airport.airportsMapModel.getAirportCodesFromUSA(),
    );
    const context = { declarations, pnrCode, flight, language: getLanguage(state) };
    try {
      const responses = await Promise.all(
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
      if (![...responses, codes].every(isSuccessful)) return false;
      // If the user has corrected a declaration in the meantime, or is checking in for another
      // flight, the declarations must be sent again.
      if (getDeclaredTypes(getState()) !== getDeclaredTypes(state)) return false;

      const passengers = declarations.map(({ passenger }) => passenger);
      const qrs = getPassengerQrCodes(codes, passengers);
      dispatch(
        saveAttestations({
          declarations: declarations
            .map(({ passenger, declarationType }, index) => ({
              isSignatoryPassenger: passenger.id === signatory.id,
              passengerName: passenger.getTravelerName(),
              declarationType,
              qr: qrs[index],
            }))
            .filter(isAccepted),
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
