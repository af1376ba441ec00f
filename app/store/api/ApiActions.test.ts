import { applyMiddleware, legacy_createStore as createStore } from 'redux';

import { answerWith, connectToAirline } from '#/services/connectForTest';
import type { AppDispatch, RootState } from '#/store/asyncActions';

jest.mock('#/config/NavigationService', () => ({
  NavigationService: { showErrorOverlay: jest.fn(), dismissAllModals: jest.fn() },
}));

jest.mock('#/platform/network', () => ({ isConnected: () => true, onConnectionChange: jest.fn() }));

jest.mock('#/config/theme', () => ({ images: {}, colors: {} }));

type Connection = Awaited<ReturnType<typeof connectToAirline>>;

let airline: Connection;
let actions: typeof import('./ApiActions').ApiActions;
let dispatch: AppDispatch;
let getState: () => RootState;
/** Every action that reached the reducers. */
let seen: { type: string; [field: string]: unknown }[];

const types = () => seen.map(({ type }) => type);

beforeAll(async () => {
  airline = await connectToAirline();
  const { rootReducer } = await import('#/reducers/rootReducer');
  const middlewares = await Promise.all([
    import('#/store/middlewares/deferredActionMiddleware').then((m) => m.deferredActionMiddleware),
    import('#/store/middlewares/asyncActionChainMiddleware').then(
      (m) => m.asyncActionChainMiddleware,
    ),
    import('#/store/middlewares/multipleAsyncActionMiddleware').then(
      (m) => m.multipleAsyncActionMiddleware,
    ),
    import('#/store/middlewares/asyncActionMiddleware').then((m) => m.asyncActionMiddleware),
  ]);
  const store = createStore(
    (state: RootState | undefined, action: { type: string }) => {
      seen?.push(action);
      return rootReducer(state, action);
    },
    applyMiddleware(...middlewares),
  );
  dispatch = store.dispatch as AppDispatch;
  getState = store.getState;
  actions = (await import('./ApiActions')).ApiActions;
});
beforeEach(() => {
  seen = [];
  airline.setFault();
});
afterAll(() => airline.close());

const owner = { lastName: 'Rivera', ticketNumber: 'ABIERT' };

it('x', async () => {
  const a = await dispatch(actions.retrievePNR('mx', 'TICKET', owner, 'CHECKIN'));
  console.log(a, types());
  const b = await dispatch(actions.retrieveManagePNR('mx', 'TICKET', owner));
  console.log(b, types());
  console.log(getState().tripsCollection.length);
});
