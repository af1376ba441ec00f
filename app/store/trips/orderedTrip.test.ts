import AsyncStorage from '@react-native-async-storage/async-storage';

import { files } from '#/platform/storage/filesForTest';
import { connectToAirline } from '#/services/connectForTest';

jest.mock('#/platform/secrets', () => jest.requireActual('#/services/secretsForTest'));

let airline: Awaited<ReturnType<typeof connectToAirline>>;
beforeAll(async () => {
  airline = await connectToAirline();
});
afterAll(() => airline.close());

const wait = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

/** What the device holds when the app ends at this moment. */
const readDevice = async () => ({
  entries: (await AsyncStorage.multiGet([...(await AsyncStorage.getAllKeys())])) as [
    string,
    string,
  ][],
  files: new Map(files),
});

const restoreDevice = async (device: Awaited<ReturnType<typeof readDevice>>) => {
  await AsyncStorage.clear();
  await AsyncStorage.multiSet(device.entries);
  files.clear();
  for (const [path, text] of device.files) files.set(path, text);
};

test('whoever has checked in finds the passes, whenever the app has ended', async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { ApiActions } = await import('#/store/api/ApiActions');
  const { payCart } = await import('#/components/payment/payCart');
  const { getPNRUIModelByPNRCode } = await import('#/store/api/reservationSelectors');
  const { readOrderedTrip } = await import('./orderedTrip');
  const pnrCode = 'PAGADO';

  const store = await createAppStore(true);
  const lookup = { lastName: 'Rivera', ticketNumber: pnrCode };
  await store.dispatch(ApiActions.retrievePNR('mx', 'TICKET', lookup, 'CHECKIN'));
  const pnr = getPNRUIModelByPNRCode(store.getState(), pnrCode)!;
  const [{ legCode }] = pnr.getAllLegs();
  await wait(200);

  const moments: Awaited<ReturnType<typeof readDevice>>[] = [];
  let isOver = false;
  airline.requests.length = 0;
  const watch = async () => {
    while (!isOver) {
      // Before the order is sent nothing can be lost.
      if (airline.sentTo('purchase-order').length > 0) moments.push(await readDevice());
      await wait(3);
    }
  };
  const watching = watch();
  await store.dispatch(payCart({ cart: pnr.getCartForLeg(legCode)!, pnrUIModel: pnr }));
  await wait(300);
  isOver = true;
  await watching;

  const chosen = moments.filter((_, place) => place % Math.ceil(moments.length / 12) === 0);
  expect(chosen.length).toBeGreaterThan(3);
  for (const device of chosen) {
    await restoreDevice(device);
    const next = await createAppStore();
    await next.dispatch(readOrderedTrip());
    const passes = next.getState().boardingPasses.find((held) => held.legCode === legCode);
    expect(passes?.items).toHaveLength(2);
  }
}, 60_000);
