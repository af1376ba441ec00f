import { applyMiddleware, legacy_createStore as createStore } from 'redux';

import { NavigationService } from '#/config/NavigationService';
import { showNoInternetMessage } from '#/config/showNoInternetMessage';
import { rootReducer, type RootState } from '#/reducers/rootReducer';
import { getIncidentFromCMS } from '#/services/incidents';
import { type AppDispatch, createAsyncActionType, Failure, isFailure } from '#/store/asyncActions';
import { suppressErrorOverlay } from '#/store/suppressErrorOverlay';
import { cancelUnless } from '#/store/cancellation';

import { analyticsMiddleware, setAnalyticsEntries } from './analyticsMiddleware';
import { asyncActionChainMiddleware } from './asyncActionChainMiddleware';
import { asyncActionMiddleware } from './asyncActionMiddleware';
import { thunkMiddleware } from './thunkMiddleware';
import { multipleAsyncActionMiddleware } from './multipleAsyncActionMiddleware';
import { documentNumberMiddleware } from './documentNumberMiddleware';

const mockNetwork = { isOnline: true, listeners: new Set<(connected: boolean) => void>() };

jest.mock('#/config/NavigationService', () => ({
  NavigationService: { showErrorOverlay: jest.fn() },
}));
jest.mock('#/platform/network', () => ({
  isConnected: () => mockNetwork.isOnline,
  onConnectionChange: (listener: (connected: boolean) => void) => {
    mockNetwork.listeners.add(listener);
    return () => mockNetwork.listeners.delete(listener);
  },
}));

const setOnline = (connected: boolean) => {
  mockNetwork.isOnline = connected;
  [...mockNetwork.listeners].forEach((listener) => listener(connected));
};

/** Every action that reached the reducers. */
let seen: { type: string; [field: string]: unknown }[] = [];
const types = () => seen.map(({ type }) => type);

const store = createStore(
  (state: RootState | undefined, action: { type: string }) => {
    seen.push(action);
    return rootReducer(state, action);
  },
  applyMiddleware(
    thunkMiddleware,
    asyncActionMiddleware,
    multipleAsyncActionMiddleware,
    asyncActionChainMiddleware,
    documentNumberMiddleware,
    analyticsMiddleware,
  ),
);
const dispatch: AppDispatch = store.dispatch as AppDispatch;

const ask = createAsyncActionType('ASK');
const answerWith = (answer: unknown) => () => Promise.resolve(answer);
const failWith = (error: unknown) => () => Promise.reject(error);

beforeEach(() => {
  setOnline(true);
  setAnalyticsEntries({});
  dispatch({ type: 'RESET_ERRORS' });
  seen = [];
  jest.mocked(NavigationService.showErrorOverlay).mockClear();
});

describe('a single action', () => {
  it('hands its data on, never its secrets, and answers', async () => {
    const asked = { code: 'A', password: 'secret', getPromise: answerWith('done') };
    expect(await dispatch({ type: ask, ...asked })).toBe('done');
    expect(seen).toEqual([
      { type: 'ASK', code: 'A' },
      { type: 'ASK_SUCCESS', code: 'A', result: 'done' },
    ]);
  });

  it('hands papers to the reducers, and not to who writes the action down', async () => {
    const trips = [{ carts: [{ travelerInfo: [{ ktn: 'T999', visa: { number: 'K123' } }] }] }];
    const action = { type: ask, trips, getPromise: answerWith(trips) };
    await dispatch(action);
    expect(seen).toEqual([
      { type: 'ASK', trips },
      { type: 'ASK_SUCCESS', trips, result: trips },
    ]);
    expect(JSON.stringify(seen)).toContain('"carts"');
    expect(JSON.stringify(seen)).not.toMatch(/T999|K123/);
  });

  it('tells of warnings before its success', async () => {
    const answer = { warnings: { collection: [{ code: '1' }, { code: '2' }] } };
    const onSuccess = jest.fn(() => expect(types()).toContain('ASK_SUCCESS'));
    await dispatch({ type: ask, getPromise: answerWith(answer), onSuccess });
    expect(types()).toEqual(['ASK', 'WARNINGS_CAUGHT', 'ASK_SUCCESS']);
    expect(onSuccess).toHaveBeenCalledTimes(1);
  });

  it('is no success when the answer keeps the person on the page', async () => {
    const warnings = { collection: [{ code: '1' }] };
    await dispatch({ type: ask, getPromise: answerWith({ warnings, remainInPage: true }) });
    expect(types()).toEqual(['ASK', 'ADD_USER_PROFILE_TRAVELER_FAIL', 'WARNINGS_CAUGHT']);
  });

  it('tells nobody else that content is missing', async () => {
    const incident = getIncidentFromCMS({ code: 500, endPoint: { url: '/content' } });
    expect(isFailure(await dispatch({ type: ask, getPromise: failWith(incident) }))).toBe(true);
    expect(types()).toEqual(['ASK', 'ASK_FAIL']);
    expect(NavigationService.showErrorOverlay).not.toHaveBeenCalled();
  });

  it('shows one overlay for two failures, once the device is online again', async () => {
    setOnline(false);
    const action = { type: ask, getPromise: failWith({ msg: 'offline' }) };
    const answers = await Promise.all([dispatch(action), dispatch(action)]);
    expect(answers.every(isFailure)).toBe(true);
    expect(types().filter((type) => type === 'ASK_FAIL')).toHaveLength(2);
    expect(types()).toContain('UNKNOWN_API_ERROR');
    expect(NavigationService.showErrorOverlay).not.toHaveBeenCalled();
    setOnline(true);
    setOnline(false);
    setOnline(true);
    expect(NavigationService.showErrorOverlay).toHaveBeenCalledTimes(1);
  });

  it('shows nothing to who has left, or has heard, before the device is online again', async () => {
    let hasLeft = false;
    setOnline(false);
    const request = { type: ask, getPromise: failWith({ msg: 'offline' }) };
    await suppressErrorOverlay(dispatch, () => hasLeft)(request);
    hasLeft = true;
    setOnline(true);
    expect(NavigationService.showErrorOverlay).not.toHaveBeenCalled();

    setOnline(false);
    await dispatch({ type: ask, getPromise: failWith({ msg: 'offline' }) });
    void showNoInternetMessage();
    setOnline(true);
    expect(NavigationService.showErrorOverlay).not.toHaveBeenCalled();

    setOnline(false);
    await dispatch({ type: ask, getPromise: failWith({ msg: 'offline' }) });
    setOnline(true);
    expect(NavigationService.showErrorOverlay).toHaveBeenCalledTimes(1);
  });

  it('shows nothing when the request deals with its failure', async () => {
    const failure = new Failure({ isFatal: false, code: '1', actionable: 'FIX' });
    expect(await dispatch({ type: ask, getPromise: answerWith(failure) })).toBe(failure);
    expect(types()).toEqual(['ASK']);
    expect(NavigationService.showErrorOverlay).not.toHaveBeenCalled();
  });

  it('leaves the failure to the screen that says so', async () => {
    const request = { type: ask, getPromise: failWith({ code: '7' }) };
    const answer = await suppressErrorOverlay(dispatch)((inner) => inner(request));
    expect(isFailure(answer) && answer.incident.code).toBe('7');
    expect(types()).toContain('ERROR_API');
    expect(NavigationService.showErrorOverlay).not.toHaveBeenCalled();
    expect(store.getState().errorHandling.incident).toBeNull();
  });

  it('ends as failed when its answer cannot be taken over', async () => {
    jest.spyOn(console, 'warn').mockImplementation();
    const type = createAsyncActionType('RETRIEVE_AIRPORTS');
    const load = [{ type: createAsyncActionType('A'), getPromise: answerWith({ airports: 7 }) }];
    expect(isFailure(await dispatch({ type, asyncActions: load }))).toBe(true);
    expect(store.getState().airport.loading).toBe(false);
  });

  it('reports a fault in the app itself at once, without the action', async () => {
    const onSuccess = () => {
      throw new Error('broken');
    };
    const action = { type: ask, passport: 'G123', getPromise: answerWith(1), onSuccess };
    const answer = await dispatch(action);
    expect(answer).toMatchObject({
      incident: { code: 'INTERNAL_ERROR', actionable: 'ABORT', isFatal: true, actionType: 'ASK' },
    });
    expect(JSON.stringify(answer)).not.toContain('G123');
    expect(types()).toEqual([
      'ASK',
      'ASK_SUCCESS',
      'GLOBAL_ERROR',
      'ERROR_API',
      'SET_OVERLAY_IS_OPEN',
    ]);
  });
});

describe('parallel actions', () => {
  const sub = (name: string, getPromise: () => Promise<unknown>) => ({
    type: createAsyncActionType(name),
    name,
    getPromise,
  });
  const after = (milliseconds: number, answer: unknown) => () =>
    new Promise((resolve) => setTimeout(resolve, milliseconds, answer));

  it('answer in their order, without what could be done without', async () => {
    const missing = new Failure({ isFatal: false, code: '1', actionable: 'FIX' });
    await dispatch({
      type: ask,
      asyncActions: [sub('A', after(5, 1)), sub('B', answerWith(missing)), sub('C', answerWith(3))],
    });
    expect(seen.at(-1)).toEqual({
      type: 'ASK_SUCCESS',
      results: [
        { type: 'A_SUCCESS', name: 'A', result: 1 },
        { type: 'B_SUCCESS', name: 'B', result: undefined },
        { type: 'C_SUCCESS', name: 'C', result: 3 },
      ],
    });
  });

  it('fail together, without an overlay', async () => {
    jest.spyOn(console, 'warn').mockImplementation();
    const asyncActions = [sub('A', after(5, 1)), sub('B', failWith({ code: '7' }))];
    expect(await dispatch({ type: ask, asyncActions })).toMatchObject({ incident: { code: '7' } });
    expect(types()).toEqual(['ASK', 'ASK_FAIL']);
    expect(NavigationService.showErrorOverlay).not.toHaveBeenCalled();
  });
});

it('a chain goes on after a failed step, and answers what each step has answered', async () => {
  const first = { type: createAsyncActionType('FIRST'), getPromise: failWith({ code: '7' }) };
  const second = { type: createAsyncActionType('SECOND'), getPromise: answerWith(2) };
  const answers = await dispatch({ type: ask, asyncActionChain: [first, second] });
  expect(answers).toEqual([expect.any(Failure), 2]);
  expect(seen.filter(({ type }) => /ASK|FIRST|SECOND/.test(type))).toMatchObject([
    { type: 'ASK' },
    { type: 'FIRST' },
    { type: 'FIRST_FAIL' },
    { type: 'SECOND' },
    { type: 'SECOND_SUCCESS' },
    { type: 'ASK_SUCCESS' },
  ]);
});

describe('what nobody wants any more', () => {
  const request = { type: ask, getPromise: () => late };
  let late: Promise<unknown>;

  it.each<[string, object, string[]]>([
    ['of one request', request, ['ASK', 'ASK_FAIL']],
    ['of several', { type: ask, asyncActions: [request, request] }, ['ASK', 'ASK_FAIL']],
    [
      'of a row of them',
      { type: ask, asyncActionChain: [request, request] },
      ['ASK', 'ASK', 'ASK_FAIL', 'ASK_SUCCESS'],
    ],
  ])('an answer %s ends its request, and nothing follows', async (_name, action, expected) => {
    const answers = [() => Promise.resolve('rain'), () => Promise.reject(new Error('broken'))];
    for (const answer of answers) {
      seen = [];
      let isWanted = true;
      late = new Promise((resolve) => setTimeout(resolve, 1)).then(answer);
      const running = cancelUnless(
        dispatch,
        () => isWanted,
      )(async (send) => {
        const first: unknown = await send(action as never);
        send({ type: 'TAKE_OVER' });
        await send({ type: createAsyncActionType('NEXT'), getPromise: answerWith(1) });
        return first;
      });
      isWanted = false;
      expect([await running].flat().every(isFailure)).toBe(true);
      expect(types()).toEqual(expected);
    }
    expect(NavigationService.showErrorOverlay).not.toHaveBeenCalled();
  });
});

it('analytics see the state before the action, and their faults stop nothing', async () => {
  const isGuest: boolean[] = [];
  setAnalyticsEntries({
    SET_AS_GUEST: (state) => {
      isGuest.push(state.kx.user.isGuest);
      throw new Error('broken');
    },
  });
  dispatch({ type: 'SET_AS_GUEST', payload: true });
  await Promise.resolve();
  expect([...isGuest, store.getState().kx.user.isGuest]).toEqual([false, true]);
});
