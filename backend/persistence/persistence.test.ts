/*
 * Starts the airline server on a state file in a temporary folder, changes something through its
 * requests, then starts another server on the same file and checks what came back. The first
 * client is closed before the file is read or used again, except in the crash test, which copies
 * the file while the server still runs. Other tests put a damaged file in place before the start.
 * The infant test needs no file and works on two states directly.
 */
import { copyFileSync, mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { createDemoTrip } from '../demo/createDemoTrip';
import { anaWithBruno } from '../demo/demoTrip';
import { DEMO_TRIPS } from '../demo/trips';
import {
  type Client,
  startClient,
  createReservationHeader,
  waitForBankRequest,
} from '../testClient';
import { createAirlineState } from '../airlineState';

// Delays awaited through this module end at once. The write delay of `StateFile` uses the global
// `setTimeout`, so it stays real.
jest.mock('node:timers/promises', () => ({ setTimeout: jest.fn() }));

let folder: string;
let file: string;
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'airline-'));
  // The folder `kept` does not exist yet, so the first write has to create it.
  file = join(folder, 'kept/airline.json');
});
afterEach(() => rmSync(folder, { recursive: true }));

const today = new Date('2026-12-22T18:00:00Z');
const tomorrow = new Date('2026-12-23T12:00:00Z');

interface Found {
  _collection: {
    carts: { _collection: { _meta: { cartId: string }; legCode: string; travelerInfo: object }[] };
  }[];
}
const cartOf = async (client: Client, code: string) => {
  const headers = createReservationHeader('Rivera', code);
  const { body } = await client.call<Found>('GET', 'pnr', { headers });
  return body._collection[0]!.carts._collection[0]!;
};

test('changes are still there after a restart, and unchanged demo trips are created again', async () => {
  const client = await startClient(today, file);
  const before = await cartOf(client, 'ABIERT');
  const untouched = await cartOf(client, 'BASICO');
  const order = { cartId: before._meta.cartId, travelerInfo: before.travelerInfo };
  await client.call('POST', 'checkinPurchaseOrder', { body: order });
  const [password, email] = ['Secreto2026', 'eva@example.com'];
  const person = { firstName: 'Eva', lastName: 'Sol', dateOfBirth: '1990-01-01', email };
  await client.call('POST', 'userProfileCreateAccountV2', {
    body: { ...person, password, confirmPassword: password },
  });
  const signIn = { email, password };
  const { body } = await client.call('POST', 'userProfileSignInV2', { body: signIn });
  const token = String(body.userToken);
  const trip = { pnr: 'BASICO', lastName: 'Rivera' };
  const headers = { 'user-token': token };
  await client.call('POST', 'addTripInProfileV2', { body: trip, headers });
  await client.close();
  const text = readFileSync(file, 'utf8');
  // Filtering both at once makes a failure show which of the two was written in plain text.
  expect([password, token].filter((secret) => text.includes(secret))).toEqual([]);

  const next = await startClient(tomorrow, file);
  expect(await cartOf(next, 'ABIERT')).toMatchObject({
    legCode: before.legCode,
    travelerInfo: { _collection: [{ checkinStatus: true }, { checkinStatus: true }] },
  });
  // Adding BASICO to a profile does not count as a change to the trip. Just its code and members
  // are saved, so the next day gives it a new `legCode` while the profile still lists it.
  expect((await cartOf(next, 'BASICO')).legCode).not.toBe(untouched.legCode);
  // The token is the one from before the restart, so the session has to survive too.
  const found = await next.call('GET', 'myTripsListV2', { headers });
  expect(found.body).toMatchObject({
    userProfile: { myTrips: { _collection: [{ reservationCode: 'BASICO' }] } },
  });
  expect((await next.call('POST', 'userProfileSignInV2', { body: signIn })).status).toBe(200);
  await next.close();
});

const query = { store: 'mx', language: 'es' };
const find = async (client: Client, pnr: string) => {
  const headers = createReservationHeader('Rivera', pnr);
  const { body } = await client.call<{
    _collection: { cart: { _meta: { cartId: string } }; reservationStatus: string }[];
  }>('GET', 'manage', { query, headers });
  return body._collection[0]!;
};
const order = async (client: Client, cartId: string, ccNumber?: string, headers = {}) => {
  const _meta = { class: 'CreditCardPaymentRequest' };
  const card = { _meta, ccNumber, expiryDate: '2030-01', securityCode: '123' };
  const body = { cartId, paymentInfo: { _collection: ccNumber ? [card] : [] } };
  const reply = await client.call('POST', 'managePurchaseOrder', { query, headers, body });
  // A reply with a `code` yields that code, any other reply its transaction id, so callers can
  // check either outcome with one value.
  return reply.body.code ?? reply.body.transactionId;
};

const fetchOrderStatus = async (client: Client, cartId: string) =>
  (await client.call('GET', 'purchaseOrderStatus', { query: { ...query, cartId } })).body;

test('after a restart, the status of a payment is known and it is not charged again', async () => {
  const client = await startClient(today, file);
  const { cart } = await find(client, 'APARTA');
  const cartId = cart._meta.cartId;
  // This card leaves the payment undecided: the status is still OPEN after the restart, and the
  // refusal appears once the clock is five minutes further.
  expect(await order(client, cartId, '4000000000000119')).toBe('22111322');
  await client.close();

  const second = await startClient(today, file);
  expect(await fetchOrderStatus(second, cartId)).toMatchObject({ status: 'OPEN' });
  const renewed = (await find(second, 'APARTA')).cart._meta.cartId;
  const paid = await order(second, renewed, '4111111111111111');
  expect(paid).toMatch(/^APARTA/);
  await second.close();
  expect(readFileSync(file, 'utf8')).not.toContain('4111111111111111');

  const third = await startClient(new Date(today.getTime() + 5 * 60_000), file);
  expect(await fetchOrderStatus(third, cartId)).toMatchObject({ refusal: { code: '22111310' } });
  expect(await fetchOrderStatus(third, renewed)).toMatchObject({ order: { transactionId: paid } });
  // Sending the paid cart again returns the first transaction id, so the restored order is found
  // and no second one is made.
  expect(await order(third, renewed, '4111111111111111')).toBe(paid);
  expect((await find(third, 'APARTA')).reservationStatus).toBe('OPEN');
  await third.close();
});

test('after a crash, paid orders are still there, and points of unfinished orders are refunded', async () => {
  const client = await startClient(today, file);
  const { body } = await client.call('POST', 'userProfileSignInV2', {
    body: { email: '100200302', password: 'Norvane2026' },
  });
  const token = String(body.userToken);
  const { cartId } = (await find(client, 'CAMBIA')).cart._meta;
  const extra = (type: string, redeemedLQ: boolean) => ({
    _meta: { class: 'TravelerAncillary' },
    ancillary: { type, redeemedLQ },
    quantity: 1,
  });
  const ancillaries = { _collection: [extra('QVK', true), extra('CO2', false)] };
  await client.call('PUT', 'manageShoppingCart', {
    query: { ...query, cartId },
    body: { travelerInfo: { _collection: [{ id: '1', token, ancillaries }] } },
  });

  const headers = { 'user-token': token };
  // Set this up before the order is sent. The order itself is not awaited yet, because it finishes
  // only after `letBankRespond` is called; waiting for it here would block the test.
  const bankRequest = waitForBankRequest();
  const slowPayment = order(client, cartId, '4000000000000259', headers);
  const letBankRespond = await bankRequest;
  await order(client, (await find(client, 'TARIFA')).cart._meta.cartId, '4111111111111111');
  const copy = join(folder, 'ended.json');
  // The copy stands for what a crash leaves behind, as it is taken while the first payment waits
  // for the bank and before the server is closed. The order for TARIFA has been answered, so it
  // must be in the file by now.
  copyFileSync(file, copy);
  const balanceOf = async (airline: Client) => {
    const profile = await airline.call('GET', 'myTripsListV2', { headers });
    // Takes the first balance in the whole reply, however deeply it is nested. Without a match,
    // the test fails with a TypeError.
    return Number(/"balance":(\d+)/.exec(JSON.stringify(profile.body))![1]);
  };
  letBankRespond();
  expect(await slowPayment).toMatch(/^CAMBIA/);
  const balance = await balanceOf(client);
  await client.close();

  const next = await startClient(today, copy);
  expect((await find(next, 'TARIFA')).reservationStatus).toBe('OPEN');
  // `balance` was read after the payment went through, so the points are gone from it. In the copy
  // they are still in `orderedPoints`, and `restoreMember` adds them back: 5000 here would mean
  // 7760 there.
  expect(await balanceOf(next)).toBe(balance + 2760);
  await next.close();
});

test('the ticket number of an infant is not used again after a restart', () => {
  // `original` gives out the ticket numbers and `state` just receives the finished trip, as in a
  // restore. So `state` has to learn from the added trip which numbers are taken, including that
  // of the infant nested in a traveller.
  const [original, state] = [createAirlineState(() => today), createAirlineState(() => today)];
  const demo = { ...DEMO_TRIPS[0]!, travelers: [anaWithBruno] };
  const [ana] = state.trips.add(createDemoTrip(original, demo)).travellers;
  expect(state.trips.nextTicketNumber()).not.toBe(ana!.infant!.ticketNumber);
});

const leaveFile = (text: string) => {
  // Not recursive, so it throws if the folder exists. Call this once in a test, before a server
  // has written its file.
  mkdirSync(dirname(file));
  writeFileSync(file, text);
};

// The first two texts are not valid JSON. The others can be parsed but hold the wrong kinds of
// value: at the top, inside lists, or inside maps, which are written as `$map`. In the last one,
// spreading the 7 of `declarations` throws, and `restoreEach` skips that entry.
test.each([
  '',
  '{"trips":[',
  '[]',
  '{"trips":[{"code":"ABIERT"},7],"members":[{}],"profiles":1}',
  '{"profiles":{"$map":[[7,7]]},"subscriptions":{"$map":[["x",[7]]]},"declarations":{"$map":[["x",7]]}}',
])('the server starts with a state file that contains %j', async (text) => {
  jest.spyOn(console, 'error').mockReturnValue();
  leaveFile(text);
  const client = await startClient(today, file);
  expect((await cartOf(client, 'ABIERT')).legCode).toContain('MEX_CUN');
  // The same device as in the subscriptions of the last text, so a damaged entry that had been
  // kept would come into use here.
  const headers = { deviceToken: 'x' };
  expect((await client.call('GET', 'listFlights', { headers }, 'v1')).status).toBe(200);
  await client.close();
});

test('a state file that cannot be read is renamed', async () => {
  jest.spyOn(console, 'error').mockReturnValue();
  leaveFile('{"trips":[');
  await (await startClient(today, file)).close();
  expect(readFileSync(`${file}.unreadable`, 'utf8')).toBe('{"trips":[');
});

test('a saved trip with missing data does not prevent members from signing in', async () => {
  const client = await startClient(today, file);
  const { _meta } = await cartOf(client, 'ABIERT');
  // Checking in makes this a changed trip, which is saved whole. Otherwise the file would hold
  // just its code and members.
  await client.call('POST', 'checkinPurchaseOrder', { body: { cartId: _meta.cartId } });
  await client.close();
  // Replaces the first match only, which is in a saved trip: the `members` at the top level is a
  // list and has no `$set`. `restoreTrip` then finds undefined, from which `new Set` makes an
  // empty set.
  writeFileSync(file, readFileSync(file, 'utf8').replace('"members":{"$set"', '"former":{"$set"'));

  const next = await startClient(tomorrow, file);
  const body = { email: '100200302', password: 'Norvane2026' };
  expect((await next.call('POST', 'userProfileSignInV2', { body })).status).toBe(200);
  await next.close();
});
