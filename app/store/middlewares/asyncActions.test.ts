import { applyMiddleware, legacy_createStore as createStore } from 'redux';

import { NavigationService } from '#/config/NavigationService';
import { showNoInternetMessage } from '#/config/showNoInternetMessage';
import { rootReducer, type RootState } from '#/reducers/rootReducer';
import { getIncidentFromCMS } from '#/services/incidents';
import { type AppDispatch, createAsyncActionType, Failure, isFailure } from '#/store/asyncActions';
import { restrictDispatch } from '#/store/restrictDispatch';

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

let dispatched: { type: string; [field: string]: unknown }[] = [];
const getTypes = () => dispatched.map(({ type }) => type);

const store = createStore(
  (state: RootState | undefined, action: { type: string }) => {
    dispatched.push(action);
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

const requestType = createAsyncActionType('ASK');
const resolveWith = (result: unknown) => () => Promise.resolve(result);
const rejectWith = (error: unknown) => () => Promise.reject(error);

beforeEach(() => {
  setOnline(true);
  setAnalyticsEntries({});
  dispatch({ type: 'RESET_ERRORS' });
  dispatched = [];
  jest.mocked(NavigationService.showErrorOverlay).mockClear();
});

describe('a single action', () => {
  it('passes on its data fields but no secrets, and resolves with the result', async () => {
    const fields = { code: 'A', password: 'secret', getPromise: resolveWith('done') };
    expect(await dispatch({ type: requestType, ...fields })).toBe('done');
    expect(dispatched).toEqual([
      { type: 'ASK', code: 'A' },
      { type: 'ASK_SUCCESS', code: 'A', result: 'done' },
    ]);
  });

  it('lets reducers read document numbers, but leaves them out of JSON', async () => {
    const trips = [{ carts: [{ travelerInfo: [{ ktn: 'T999', visa: { number: 'K123' } }] }] }];
    const action = { type: requestType, trips, getPromise: resolveWith(trips) };
    await dispatch(action);
    expect(dispatched).toEqual([
      { type: 'ASK', trips },
      { type: 'ASK_SUCCESS', trips, result: trips },
    ]);
    expect(JSON.stringify(dispatched)).toContain('"carts"');
    expect(JSON.stringify(dispatched)).not.toMatch(/T999|K123/);
  });

  it('dispatches warnings before SUCCESS', async () => {
    const response = { warnings: { collection: [{ code: '1' }, { code: '2' }] } };
    const onSuccess = jest.fn(() => expect(getTypes()).toContain('ASK_SUCCESS'));
    await dispatch({ type: requestType, getPromise: resolveWith(response), onSuccess });
    expect(getTypes()).toEqual(['ASK', 'WARNINGS_CAUGHT', 'ASK_SUCCESS']);
    expect(onSuccess).toHaveBeenCalledTimes(1);
  });

  it('dispatches no SUCCESS when the response has remainInPage', async () => {
    const warnings = { collection: [{ code: '1' }] };
    await dispatch({
      type: requestType,
      getPromise: resolveWith({ warnings, remainInPage: true }),
    });
    expect(getTypes()).toEqual(['ASK', 'ADD_USER_PROFILE_TRAVELER_FAIL', 'WARNINGS_CAUGHT']);
  });

  it('shows and tracks no error when content is missing', async () => {
    const incident = getIncidentFromCMS({ code: 500, endPoint: { url: '/content' } });
    expect(isFailure(await dispatch({ type: requestType, getPromise: rejectWith(incident) }))).toBe(
      true,
    );
    expect(getTypes()).toEqual(['ASK', 'ASK_FAIL']);
    expect(NavigationService.showErrorOverlay).not.toHaveBeenCalled();
  });

  it('shows one overlay for two failures, once the device is online again', async () => {
    setOnline(false);
    const action = { type: requestType, getPromise: rejectWith({ msg: 'offline' }) };
    const results = await Promise.all([dispatch(action), dispatch(action)]);
    expect(results.every(isFailure)).toBe(true);
    expect(getTypes().filter((type) => type === 'ASK_FAIL')).toHaveLength(2);
    expect(getTypes()).toContain('UNKNOWN_API_ERROR');
    expect(NavigationService.showErrorOverlay).not.toHaveBeenCalled();
    setOnline(true);
    setOnline(false);
    setOnline(true);
    expect(NavigationService.showErrorOverlay).toHaveBeenCalledTimes(1);
  });

  it('shows no overlay later if the user has left the screen or seen the offline message', async () => {
    let hasLeft = false;
    setOnline(false);
    const request = { type: requestType, getPromise: rejectWith({ msg: 'offline' }) };
    await restrictDispatch(dispatch, { showsFailure: () => !hasLeft })(request);
    hasLeft = true;
    setOnline(true);
    expect(NavigationService.showErrorOverlay).not.toHaveBeenCalled();

    setOnline(false);
    await dispatch({ type: requestType, getPromise: rejectWith({ msg: 'offline' }) });
    void showNoInternetMessage();
    setOnline(true);
    expect(NavigationService.showErrorOverlay).not.toHaveBeenCalled();

    setOnline(false);
    await dispatch({ type: requestType, getPromise: rejectWith({ msg: 'offline' }) });
    setOnline(true);
    expect(NavigationService.showErrorOverlay).toHaveBeenCalledTimes(1);
  });

  it('shows no overlay when the request handles its own failure', async () => {
    const failure = new Failure({ isFatal: false, code: '1', actionable: 'FIX' });
    expect(await dispatch({ type: requestType, getPromise: resolveWith(failure) })).toBe(failure);
    expect(getTypes()).toEqual(['ASK']);
    expect(NavigationService.showErrorOverlay).not.toHaveBeenCalled();
  });

  it('shows no overlay when the screen shows the failure itself', async () => {
    const request = { type: requestType, getPromise: rejectWith({ code: '7' }) };
    const result = await restrictDispatch(dispatch, { showsFailure: false })((inner) =>
      inner(request),
    );
    expect(isFailure(result) && result.incident.code).toBe('7');
    expect(getTypes()).toContain('ERROR_API');
    expect(NavigationService.showErrorOverlay).not.toHaveBeenCalled();
    expect(store.getState().errorHandling.incident).toBeNull();
  });

  it('dispatches FAIL when a reducer throws on the result', async () => {
    jest.spyOn(console, 'warn').mockImplementation();
    const type = createAsyncActionType('RETRIEVE_AIRPORTS');
    const load = [{ type: createAsyncActionType('A'), getPromise: resolveWith({ airports: 7 }) }];
    expect(isFailure(await dispatch({ type, asyncActions: load }))).toBe(true);
    expect(store.getState().airport.loading).toBe(false);
  });

  it('reports an error of the app at once, without the data of the action', async () => {
    const onSuccess = () => {
      throw new Error('broken');
    };
    const action = { type: requestType, passport: 'G123', getPromise: resolveWith(1), onSuccess };
    const result = await dispatch(action);
    expect(result).toMatchObject({
      incident: { code: 'INTERNAL_ERROR', actionable: 'ABORT', isFatal: true, actionType: 'ASK' },
    });
    expect(JSON.stringify(result)).not.toContain('G123');
    expect(getTypes()).toEqual([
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
  const resolveAfter = (milliseconds: number, result: unknown) => () =>
    new Promise((resolve) => setTimeout(resolve, milliseconds, result));

  it('return their results in order, undefined for an optional request that failed', async () => {
    const missing = new Failure({ isFatal: false, code: '1', actionable: 'FIX' });
    await dispatch({
      type: requestType,
      asyncActions: [
        sub('A', resolveAfter(5, 1)),
        sub('B', resolveWith(missing)),
        sub('C', resolveWith(3)),
      ],
    });
    expect(dispatched.at(-1)).toEqual({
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
    const asyncActions = [sub('A', resolveAfter(5, 1)), sub('B', rejectWith({ code: '7' }))];
    expect(await dispatch({ type: requestType, asyncActions })).toMatchObject({
      incident: { code: '7' },
    });
    expect(getTypes()).toEqual(['ASK', 'ASK_FAIL']);
    expect(NavigationService.showErrorOverlay).not.toHaveBeenCalled();
  });
});

it('a chain continues after a failed step, and resolves with the result of each step', async () => {
  const first = { type: createAsyncActionType('FIRST'), getPromise: rejectWith({ code: '7' }) };
  const second = { type: createAsyncActionType('SECOND'), getPromise: resolveWith(2) };
  const results = await dispatch({ type: requestType, asyncActionChain: [first, second] });
  expect(results).toEqual([expect.any(Failure), 2]);
  expect(dispatched.filter(({ type }) => /ASK|FIRST|SECOND/.test(type))).toMatchObject([
    { type: 'ASK' },
    { type: 'FIRST' },
    { type: 'FIRST_FAIL' },
    { type: 'SECOND' },
    { type: 'SECOND_SUCCESS' },
    { type: 'ASK_SUCCESS' },
  ]);
});

describe('a canceled request', () => {
  const request = { type: requestType, getPromise: () => pendingResponse };
  let pendingResponse: Promise<unknown>;

  it.each<[string, object, string[]]>([
    ['one request', request, ['ASK', 'ASK_FAIL']],
    [
      'parallel requests',
      { type: requestType, asyncActions: [request, request] },
      ['ASK', 'ASK_FAIL'],
    ],
    [
      'a chain',
      { type: requestType, asyncActionChain: [request, request] },
      ['ASK', 'ASK', 'ASK_FAIL', 'ASK_SUCCESS'],
    ],
  ])('ends when its response arrives, and nothing follows: %s', async (_name, action, expected) => {
    const responses = [() => Promise.resolve('rain'), () => Promise.reject(new Error('broken'))];
    for (const createResponse of responses) {
      dispatched = [];
      let isCurrent = true;
      pendingResponse = new Promise((resolve) => setTimeout(resolve, 1)).then(createResponse);
      const running = restrictDispatch(dispatch, { isCurrent: () => isCurrent })(async (send) => {
        const first: unknown = await send(action as never);
        send({ type: 'TAKE_OVER' });
        await send({ type: createAsyncActionType('NEXT'), getPromise: resolveWith(1) });
        return first;
      });
      isCurrent = false;
      expect([await running].flat().every(isFailure)).toBe(true);
      expect(getTypes()).toEqual(expected);
    }
    expect(NavigationService.showErrorOverlay).not.toHaveBeenCalled();
  });
});

it('analytics get the state before the action, and their errors do not stop it', async () => {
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
