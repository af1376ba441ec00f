import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { NavigationService } from '#/config/NavigationService';
import { ErrorActionTypes } from '#/reducers/errorActionTypes';
import { CmsService } from '#/services/CmsService';
import type { Incident } from '#/services/incidents';
import type { AppStore } from '#/store/asyncActions';
import { createAppStore } from '#/store/createAppStore';
import { resetErrorHandling, setCustomErrorMessage } from '#/store/errors/errorActions';

import ErrorOverlay from './ErrorOverlay';

const getErrorMessage = jest.spyOn(CmsService, 'getErrorMessage');
const dismissOverlay = jest.spyOn(NavigationService, 'dismissOverlay').mockResolvedValue();
const dismissAllModals = jest.spyOn(NavigationService, 'dismissAllModals').mockResolvedValue();

let store: AppStore;

beforeEach(async () => {
  jest.clearAllMocks();
  store = await createAppStore({ reset: true });
  getErrorMessage.mockResolvedValue({
    errorMessages: [{ errorMessage: { copy: 'No seats left' } }],
  });
});

const storeIncident = (incident: Partial<Incident>) => {
  const fullIncident: Incident = { isFatal: false, code: '7', actionable: 'CONTINUE', ...incident };
  store.dispatch({ type: ErrorActionTypes.GLOBAL_ERROR, incident: fullIncident });
  return fullIncident;
};

const renderOverlay = async () => {
  render(
    <Provider store={store}>
      <ErrorOverlay componentId="overlay" dispatch={store.dispatch} />
    </Provider>,
  );
  await act(async () => {});
};

const pressButton = async () => {
  fireEvent.press(screen.getByTestId('ERROR_BUTTON'));
  await act(() => new Promise((resolve) => setTimeout(resolve, 350)));
};

test.each([
  ['ABORT', 1],
  ['CONTINUE', 0],
] as const)(
  'the button of an incident to %s closes the modals %i times',
  async (actionable, times) => {
    storeIncident({ actionable });
    await renderOverlay();
    expect(screen.getByText('No seats left')).toBeOnTheScreen();
    expect(screen.getByText('7')).toBeOnTheScreen();
    await pressButton();
    expect(dismissOverlay).toHaveBeenCalledWith('overlay');
    expect(dismissAllModals).toHaveBeenCalledTimes(times);
    expect(store.getState().errorHandling.incident).toBeNull();
  },
);

test('the close button closes only the overlay', async () => {
  storeIncident({ actionable: 'ABORT' });
  await renderOverlay();
  await act(async () => fireEvent.press(screen.getByTestId('ERROR_CROSS')));
  expect(dismissOverlay).toHaveBeenCalled();
  expect(dismissAllModals).not.toHaveBeenCalled();
});

test('shows a built-in message if the content service has failed', async () => {
  getErrorMessage.mockRejectedValue(new Error('offline'));
  storeIncident({});
  await renderOverlay();
  expect(screen.getByText(/Try again in a few minutes|Inténtalo de nuevo en/)).toBeOnTheScreen();
});

test.each([
  ['missing points', { code: '22111311' }],
  ['a refused payment', { code: '99999', verdict: 'refused' as const }],
])('explains %s without the content service', async (_what, incident) => {
  getErrorMessage.mockRejectedValue(new Error('offline'));
  storeIncident(incident);
  await renderOverlay();
  expect(
    screen.getByText(/nothing was charged|You weren't charged|no te cobramos/i),
  ).toBeOnTheScreen();
});

test('closes at once if there is no incident', async () => {
  await renderOverlay();
  expect(dismissOverlay).toHaveBeenCalledTimes(1);
  expect(screen.queryByTestId('ERROR_BUTTON')).toBeNull();
});

test('a custom action closes the overlay only if it resets the error', async () => {
  const action = jest.fn();
  store.dispatch(
    setCustomErrorMessage({ incident: storeIncident({}), actionHandleContinue: action }),
  );
  await renderOverlay();
  expect(getErrorMessage).not.toHaveBeenCalled();
  await pressButton();
  expect(dismissOverlay).not.toHaveBeenCalled();
  action.mockImplementation(() => store.dispatch(resetErrorHandling()));
  await pressButton();
  expect(dismissOverlay).toHaveBeenCalledTimes(1);
});
