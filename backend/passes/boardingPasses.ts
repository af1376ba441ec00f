import { languageOf } from '../content/language';
import { endOfPasses, isCrossing } from '../network/bridge';
import { liveFlight, localDeparture } from '../network/live';
import { json, nothing, Refusal } from '../server/answers';
import type { Call } from '../server/call';
import type { Endpoint } from '../server/endpoints';
import { isPremium } from '../sales/fares';
import { isIncluded, PRIORITY_BOARDING } from '../sales/included';
import { characteristicsOf, findSeat } from '../seats/cabins';
import { refuseWhenCancelled } from '../trips/legStatus';
import { collection, segmentStatusRecord } from '../trips/records';
import { tripUnknown } from '../trips/tripBook';
import { isFor, type Leg, type Traveller, type Trip } from '../trips/types';
import type { World } from '../world';
import { boardingPassText, drawBarcode, drawQrCode, ON_LAP, type Pass } from './barcode';
import { passPage } from './passPage';

function legOfRequest({ query }: Call, { trips }: World): { trip: Trip; leg: Leg } {
  const trip = trips.byCode(query.get('pnr') ?? query.get('boardingPassId') ?? '');
  const leg = trip?.legs.find(({ code }) => code === query.get('legCode'));
  if (!trip || !leg) throw tripUnknown();
  return { trip, leg };
}

function refuseWhenOver(leg: Leg, now: number) {
  refuseWhenCancelled(leg, now);
  const { arrivesAt } = liveFlight(leg.flights.at(-1)!, now);
  if (now >= endOfPasses(leg.flights, arrivesAt)) {
    throw new Refusal(409, '22330301', 'The flight has departed.', 'ABORT');
  }
}

const withInfant = (traveller: Traveller): Pass['passenger'][] =>
  traveller.infant ? [traveller, traveller.infant] : [traveller];

/** One for each person and flight: an infant has its own. */
function passesOf(trip: Trip, leg: Leg): Pass[] {
  const flights = leg.flights.filter((flight) => !isCrossing(flight));
  return trip.travellers
    .filter(({ checkedInLegs }) => checkedInLegs.has(leg.code))
    .flatMap((traveller) =>
      withInfant(traveller).flatMap((passenger) =>
        flights.map((flight) => ({
          trip,
          leg,
          flight,
          traveller,
          passenger,
          seat: passenger === traveller ? (traveller.seats.get(flight.code)?.code ?? '') : ON_LAP,
          sequence: Number(passenger.ticketNumber.slice(-3)) % 180,
        })),
      ),
    );
}

/** Whether somebody has bought that, or has it with their fare, cabin, seat or tier. */
function boardsFirst({ leg, flight, traveller }: Pass): boolean {
  const isUpgraded = traveller.upgradedSegments.has(flight.code);
  const section = findSeat(flight.aircraft, traveller.seats.get(flight.code)?.code ?? '')?.code;
  return (
    isIncluded(PRIORITY_BOARDING, {
      fareType: leg.fareType,
      isUpgraded,
      section,
      tier: traveller.tier,
    }) ||
    traveller.extras.some(
      (extra) =>
        extra.type === PRIORITY_BOARDING &&
        isFor([leg], extra) &&
        (!extra.segmentCode || extra.segmentCode === flight.code),
    )
  );
}

async function passRecord(pass: Pass, call: Call, now: number) {
  const { trip, leg, flight, traveller, passenger, seat, sequence } = pass;
  const text = boardingPassText(pass);
  const section = findSeat(flight.aircraft, seat);
  const isFirst = isPremium(leg.fareType) || traveller.upgradedSegments.has(flight.code);
  const [qrCodeImage, barcodeImage] = await Promise.all([drawQrCode(text), drawBarcode(text)]);
  // Who travels together boards together.
  const ownZone = 3 + (Number(trip.travellers[0]!.ticketNumber) % 3);
  const zone = boardsFirst(pass) ? '1' : trip.company ? '2' : String(ownZone);
  const facts = { qrCodeImage, zone, language: languageOf(call), origin: call.origin };
  return {
    _meta: { class: 'BoardingPass' },
    firstName: passenger.firstName,
    lastName: passenger.lastName,
    ticketNumber: passenger.ticketNumber,
    seat: {
      seatCode: seat,
      seatCharacteristics: section ? characteristicsOf(flight.aircraft, section, seat) : [],
      sectionCode: section?.code ?? 'COACH',
    },
    zone,
    classOfService: isFirst ? 'F' : 'Y',
    controlCode: String(sequence).padStart(3, '0'),
    isSkyPriority: Boolean(traveller.tier) || isFirst,
    isTSAPre: Boolean(passenger.details.ktn),
    selectee: false,
    frequentFlyerNumber: passenger.details.frequentFlyerNumber,
    frequentFlyerAirline: passenger.details.frequentFlyerProgram || 'QV',
    qrCodeImage,
    barcodeImage,
    googleWalletPass: encodeURIComponent(text),
    appleWalletPass: `/api/v1/app/checkin/wallet-pass/${trip.code}/${passenger.ticketNumber}/${flight.code}`,
    mobileBoardingPass: Buffer.from(passPage(pass, facts, now)).toString('base64'),
    segmentStatus: segmentStatusRecord(flight, now),
  };
}

async function boardingPasses(call: Call, world: World) {
  const { trip, leg } = legOfRequest(call, world);
  const now = world.now().getTime();
  refuseWhenOver(leg, now);
  const passes = passesOf(trip, leg);
  if (passes.length === 0) {
    throw new Refusal(409, '22330304', 'Nobody of this trip is checked in.', 'ABORT');
  }
  const records = await Promise.all(passes.map((pass) => passRecord(pass, call, now)));
  return json({
    ...collection('BoardingPass', records),
    pnr: trip.code,
    itineraryPdf: {},
  });
}

/** The data of a wallet pass. Without the airline's certificate it stays unsigned. */
function walletPass({ params }: Call, { trips, now }: World) {
  const trip = trips.byCode(params.code ?? '');
  const pass = trip?.legs
    .flatMap((leg) => passesOf(trip, leg))
    .find(
      ({ passenger, flight }) =>
        passenger.ticketNumber === params.ticket && flight.code === params.segment,
    );
  if (!trip || !pass) throw tripUnknown();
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
    answer: boardingPasses,
  },
  {
    method: 'GET',
    path: '/api/v2/app/checkin/wallet-pass/:code/:ticket/:segment',
    access: 'token',
    answer: walletPass,
  },
  {
    method: 'POST',
    name: 'emailBoardingPass',
    path: '/api/v2/app/checkin/email-boarding-pass',
    access: 'token',
    answer(call, world) {
      legOfRequest(call, world);
      return nothing();
    },
  },
];
