import { act, waitFor } from '@testing-library/react-native';

import { showDialog } from '#/platform/dialog';
import { Navigation, type PassProps } from '#/platform/navigation';
import { isConnected, onConnectionChange } from '#/platform/network';

import { createTestApp } from '../flowTestUtils';
import { isBusy } from './busyScreens';
import type { Flow } from './Flow';
import type { FlowPassProps } from './FlowPassProps';
import type { GuideResult, Page } from './Page';

jest.mock('#/platform/dialog', () => ({ showDialog: jest.fn() }));
jest.mock('#/platform/network', () => ({
  isConnected: jest.fn(() => true),
  onConnectionChange: jest.fn(() => () => undefined),
}));

const FIRST = 'MY_PROFILE';
const SECOND = 'PROMOTIONS';
const THIRD = 'WEB_VIEW';

let host: Awaited<ReturnType<typeof createTestApp>>;
let engine: { Flow: typeof Flow; Page: typeof Page };
let received: Record<string, PassProps & { componentId: string }>;

beforeAll(async () => {
  host = await createTestApp();
  engine = { ...(await import('./Flow')), ...(await import('./Page')) };
  for (const name of [FIRST, SECOND, THIRD]) {
    const Probe = (props: PassProps & { componentId: string }) => {
      received[name] = props;
      return null;
    };
    Navigation.registerScreen(name, { component: Probe });
  }
});
beforeEach(async () => {
  await host.reset();
  received = {};
});
afterAll(() => host.airline.close());

const createFlow = (...pages: Page[]): Flow =>
  pages.reduce((flow, page) => flow.add(page), new engine.Flow('UPGRADE'));

const advance = (flow: Flow, pageName: string, passProps?: FlowPassProps) => {
  const props = { ...received[pageName], componentId: host.getTopScreenId(), pageName };
  return act(async () => void flow.next({ props }, passProps));
};

test('a page gets its default props, those of the previous page, and those of the caller', async () => {
  const options = { shouldPersistPassProps: true };
  const flow = createFlow(
    new engine.Page(FIRST, options),
    new engine.Page(SECOND, {
      defaultPassProps: { passengerIndex: 0, selectedAncillaryType: 'red', legToSelect: 1 },
    }),
    new engine.Page(THIRD),
  );
  const callerProps = {
    pnrCode: 'ABIERT',
    legCode: 'X',
    selectedAncillaryType: 'blue',
    passengerIndex: undefined,
  };
  await advance(flow, 'HOME', callerProps);
  expect(received[FIRST]).toMatchObject({ pnrCode: 'ABIERT', isModal: true, flowObject: flow });
  expect(host.store.getState().pnr.pnr.pnrCode).toBe('');

  await advance(flow, FIRST, { legToSelect: 2 });
  const expectedProps = {
    pnrCode: 'ABIERT',
    selectedAncillaryType: 'blue',
    passengerIndex: 0,
    legToSelect: 2,
    isModal: true,
  };
  expect(received[SECOND]).toMatchObject(expectedProps);
  await advance(flow, SECOND);
  expect(received[THIRD]).not.toHaveProperty('selectedAncillaryType');

  await act(() => Navigation.popToRoot(host.getTopScreenId()));
  await advance(flow, FIRST, { legToSelect: 2 });
  expect(received[SECOND]).toMatchObject(expectedProps);

  const unknownPage = { componentId: host.getTopScreenId(), pageName: 'PROFILE', flowObject: flow };
  expect(() => flow.next({ props: unknownPage })).toThrow('PROFILE is no page of the flow UPGRADE');
});

test('skipped pages pass no props on, and a page after a closed modal opens in a new one', async () => {
  const skip = () => 'SKIP' as const;
  const flow = createFlow(
    new engine.Page(FIRST, { pageType: 'MODAL', willSelfClose: true }),
    new engine.Page(SECOND, { defaultPassProps: { skipUpgrade: true } }).setValidationGuide(skip),
    new engine.Page(THIRD).setValidationGuide(() => 'CONFIRM'),
  );
  await advance(flow, 'HOME');
  const first = host.getTopScreenId();
  await advance(flow, FIRST);
  expect(received[THIRD]).toMatchObject({ isModal: true });
  expect(received[THIRD]).not.toHaveProperty('skipUpgrade');
  expect(Navigation.isOpen(first)).toBe(false);
  await host.goBack();
  await host.waitForScreen('HOME');
  expect(() => new engine.Page(FIRST, { willSelfClose: true })).toThrow('only possible with modal');
});

test.each<[string, () => GuideResult | Promise<GuideResult>, string, boolean]>([
  ['ends the flow', () => 'POP_TO_ROOT', 'HOME', false],
  ['continues with another flow', () => createFlow(new engine.Page(THIRD)), THIRD, false],
  ['fails', () => Promise.reject(new Error('no cart')), FIRST, true],
])('handles a guide that %s', async (_case, guide, top, hasError) => {
  const flow = createFlow(
    new engine.Page(FIRST),
    new engine.Page(SECOND).setValidationGuide(guide),
  );
  await advance(flow, 'HOME');
  await advance(flow, FIRST);
  await host.waitForScreen(top);
  expect(received[SECOND]).toBeUndefined();
  expect(host.store.getState().errorHandling.isErrorBarOpen).toBe(hasError);
});

test('a step that has to load data offline shows one message at once, and no error when the device is online again', async () => {
  const { createAsyncActionType } = await import('#/store/asyncActions');
  const request = {
    type: createAsyncActionType('READ_NOTHING'),
    getPromise: () => Promise.reject<'CONFIRM'>(new Error('offline')),
  };
  const flow = createFlow(
    new engine.Page(FIRST).setValidationGuide(({ store }) => store.dispatch(request)),
  );
  jest.mocked(onConnectionChange).mockClear();
  jest.mocked(isConnected).mockReturnValue(false);
  await advance(flow, 'HOME');
  await waitFor(() => expect(showDialog).toHaveBeenCalledTimes(1));
  jest.mocked(isConnected).mockReturnValue(true);
  for (const [listener] of jest.mocked(onConnectionChange).mock.calls) listener(true);
  expect(host.store.getState().errorHandling.isErrorBarOpen).toBe(false);
});

test('shows an error if the code of a flow cannot be loaded, and tries again with the next press', async () => {
  const { beginFlow } = await import('./beginFlow');
  const load = jest.fn().mockRejectedValueOnce(new Error('No answer'));
  load.mockResolvedValue({ default: createFlow(new engine.Page(FIRST)) });
  const componentId = host.getTopScreenId();
  await act(() => beginFlow(load, componentId, {}));
  expect(host.store.getState().errorHandling.incident).toMatchObject({ hasNoResponse: true });
  await act(() => beginFlow(load, componentId, { pnrCode: 'ABIERT' }));
  expect(received[FIRST]).toMatchObject({ pnrCode: 'ABIERT' });
});

test('the screen is busy during a long wait, and nothing opens if the user leaves meanwhile', async () => {
  let decide = (_result: GuideResult) => {};
  const guide = () => new Promise<GuideResult>((resolve) => (decide = resolve));
  const flow = createFlow(
    new engine.Page(FIRST),
    new engine.Page(SECOND).setValidationGuide(guide),
  );
  await advance(flow, 'HOME');
  const componentId = host.getTopScreenId();
  await advance(flow, FIRST);
  await waitFor(() => expect(isBusy(componentId)).toBe(true));
  await host.goBack();
  await act(async () => decide('CONFIRM'));
  expect(isBusy(componentId)).toBe(false);
  expect(received[SECOND]).toBeUndefined();
  await host.waitForScreen('HOME');

  // The same for a flow that begins on a screen which is covered meanwhile.
  await advance(createFlow(new engine.Page(SECOND).setValidationGuide(guide)), 'HOME');
  await act(() => Navigation.push(host.getTopScreenId(), { component: { name: THIRD } }));
  await act(async () => decide('CONFIRM'));
  expect(received[SECOND]).toBeUndefined();
});
