import { getQueryLanguage } from '../content/language';
import { getBoardingPassExpiry, isBridgeCrossing } from '../network/bridge';
import { liveFlight, localDeparture } from '../network/liveFlight';
import { json, emptyResponse, ApiError } from '../server/responses';
import type { ApiRequest } from '../server/apiRequest';
import type { Endpoint } from '../server/endpoints';
import { isPremium } from '../sales/fares';
import { isIncluded, PRIORITY_BOARDING } from '../sales/inclusionRules';
import { getSeatCharacteristics, findSeatSection } from '../seats/cabins';
import { assertNotCanceled } from '../trips/legStatus';
import { collection, segmentStatusRecord } from '../trips/records';
import { tripNotFoundError } from '../trips/tripRepository';
import { isForLegs, type Leg, type Traveler, type Trip } from '../trips/types';
import type { AirlineState } from '../airlineState';
import { boardingPassText, drawBarcode, drawQrCode, ON_LAP, type BoardingPass } from './barcode';
import { passPage } from './passPage';

function findRequestedLeg(
  { query }: ApiRequest,
  { trips }: AirlineState,
): { trip: Trip; leg: Leg } {
  const trip = trips.byCode(query.get('pnr') ?? query.get('boardingPassId') ?? '');
  const leg = trip?.legs.find(({ code }) => code === query.get('legCode'));
  if (!trip || !leg) throw tripNotFoundError();
  return { trip, leg };
}

function assertPassesValid(leg: Leg, now: number) {
  assertNotCanceled(leg, now);
  const { arrivesAt } = liveFlight(leg.flights.at(-1)!, now);
  if (now >= getBoardingPassExpiry(leg.flights, arrivesAt)) {
    throw new ApiError(409, '22330301', 'The flight has departed.', 'ABORT');
  }
}

const withInfant = (traveler: Traveler): BoardingPass['passenger'][] =>
  traveler.infant ? [traveler, traveler.infant] : [traveler];

function createPasses(trip: Trip, leg: Leg): BoardingPass[] {
  const flights = leg.flights.filter((flight) => !isBridgeCrossing(flight));
  return trip.travellers
    .filter(({ checkedInLegs }) => checkedInLegs.has(leg.code))
    .flatMap((traveler) =>
      withInfant(traveler).flatMap((passenger) =>
        flights.map((flight) => ({
          trip,
          leg,
          flight,
          traveler,
          passenger,
          seat: passenger === traveler ? (traveler.seats.get(flight.code)?.code ?? '') : ON_LAP,
          sequence: Number(passenger.ticketNumber.slice(-3)) % 180,
        })),
      ),
    );
}

function hasPriorityBoarding({ leg, flight, traveler }: BoardingPass): boolean {
  const isUpgraded = traveler.upgradedSegments.has(flight.code);
  const section = findSeatSection(
    flight.aircraft,
    traveler.seats.get(flight.code)?.code ?? '',
  )?.code;
  return (
    isIncluded(PRIORITY_BOARDING, {
      fareType: leg.fareType,
      isUpgraded,
      section,
      tier: traveler.tier,
    }) ||
    traveler.extras.some(
      (extra) =>
        extra.type === PRIORITY_BOARDING &&
        isForLegs([leg], extra) &&
        (!extra.segmentCode || extra.segmentCode === flight.code),
    )
  );
}

function getBoardingGroup(pass: BoardingPass): string {
  if (hasPriorityBoarding(pass)) return '1';
  const { company, travellers } = pass.trip;
  return company ? '2' : String(3 + (Number(travellers[0]!.ticketNumber) % 3));
}

async function passRecord(pass: BoardingPass, request: ApiRequest, now: number) {
  const { trip, leg, flight, traveler, passenger, seat, sequence } = pass;
  const text = boardingPassText(pass);
  const section = findSeatSection(flight.aircraft, seat);
  const isFirst = isPremium(leg.fareType) || traveler.upgradedSegments.has(flight.code);
  const [qrCodeImage, barcodeImage] = await Promise.all([drawQrCode(text), drawBarcode(text)]);
  const zone = getBoardingGroup(pass);
  const pageOptions = {
    qrCodeImage,
    zone,
    language: getQueryLanguage(request),
    origin: request.origin,
  };
  return {
    _meta: { class: 'BoardingPass' },
    firstName: passenger.firstName,
    lastName: passenger.lastName,
    ticketNumber: passenger.ticketNumber,
    seat: {
      seatCode: seat,
      seatCharacteristics: section ? getSeatCharacteristics(flight.aircraft, section, seat) : [],
      sectionCode: section?.code ?? 'COACH',
    },
    zone,
    classOfService: isFirst ? 'F' : 'Y',
    controlCode: String(sequence).padStart(3, '0'),
    isSkyPriority: Boolean(traveler.tier) || isFirst,
    isTSAPre: Boolean(passenger.details.ktn),
    selectee: false,
    frequentFlyerNumber: passenger.details.frequentFlyerNumber,
    frequentFlyerAirline: passenger.details.frequentFlyerProgram || 'QV',
    qrCodeImage,
    barcodeImage,
    googleWalletPass: encodeURIComponent(text),
    appleWalletPass: `/api/v1/app/checkin/wallet-pass/${trip.code}/${passenger.ticketNumber}/${flight.code}`,
    mobileBoardingPass: Buffer.from(passPage(pass, pageOptions, now)).toString('base64'),
    segmentStatus: segmentStatusRecord(flight, now),
  };
}

async function boardingPasses(request: ApiRequest, state: AirlineState) {
  const { trip, leg } = findRequestedLeg(request, state);
  const now = state.now().getTime();
  assertPassesValid(leg, now);
  const passes = createPasses(trip, leg);
  if (passes.length === 0) {
    throw new ApiError(409, '22330304', 'Nobody of this trip is checked in.', 'ABORT');
  }
  const records = await Promise.all(passes.map((pass) => passRecord(pass, request, now)));
  return json({
    ...collection('BoardingPass', records),
    pnr: trip.code,
    itineraryPdf: {},
  });
}

/** The pass is not signed, because there is no certificate. */
function walletPass({ params }: ApiRequest, { trips, now }: AirlineState) {
  const trip = trips.byCode(params.code ?? '');
  const pass = trip?.legs
    .flatMap((leg) => createPasses(trip, leg))
    .find(
      ({ passenger, flight }) =>
        passenger.ticketNumber === params.ticket && flight.code === params.segment,
    );
  if (!trip || !pass) throw tripNotFoundError();
  const { flight } = pass;
  const { departsAt } = liveFlight(flight, now().getTime());
  const content = {
    formatVersion: 1,
    relevantDate: new Date(departsAt).toISOString(),
    serialNumber: `${trip.code}${pass.passenger.ticketNumber}${flight.code}`,
    organizationName: 'Norvane',
    description: `${flight.origin} - ${flight.destination}`,
    barcodes: [
      {
        format: 'PKBarcodeFormatQR',
        message: boardingPassText(pass),
        messageEncoding: 'iso-8859-1',
      },
    ],
    boardingPass: {
      transitType: 'PKTransitTypeAir',
      headerFields: [{ key: 'gate', label: 'Gate', value: flight.gate }],
      auxiliaryFields: [
        {
          key: 'departs',
          label: 'Departs',
          value: localDeparture(flight, departsAt).slice(11, 16),
        },
        { key: 'group', label: 'Group', value: getBoardingGroup(pass) },
        { key: 'seat', label: 'Seat', value: pass.seat },
      ],
    },
  };
  const bytes = Buffer.from(JSON.stringify(content));
  return { file: { type: 'application/vnd.apple.pkpass', bytes } };
}

export const passEndpoints: Endpoint[] = [
  {
    method: 'GET',
    name: 'boardingPass',
    path: '/api/v2/app/checkin/boarding-pass',
    access: 'token',
    handler: boardingPasses,
  },
  {
    method: 'GET',
    path: '/api/v2/app/checkin/wallet-pass/:code/:ticket/:segment',
    access: 'token',
    handler: walletPass,
  },
  {
    method: 'POST',
    name: 'emailBoardingPass',
    path: '/api/v2/app/checkin/email-boarding-pass',
    access: 'token',
    handler(request, state) {
      findRequestedLeg(request, state);
      return emptyResponse();
    },
  },
];
