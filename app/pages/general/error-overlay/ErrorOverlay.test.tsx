import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { NavigationService } from '#/config/NavigationService';
import { ErrorActionTypes } from '#/reducers/errorActionTypes';
import { CmsService } from '#/services/CmsService';
import type { Incident } from '#/services/incidents';
import type { AppStore } from '#/store/asyncActions';
import { createAppStore } from '#/store/createAppStore';
import { resetErrorHandling, setCustomErrorMessage } from '#/store/errorActions';

import ErrorOverlay from './ErrorOverlay';

const read = jest.spyOn(CmsService, 'getErrorMessage');
const dismissOverlay = jest.spyOn(NavigationService, 'dismissOverlay').mockResolvedValue();
const dismissAllModals = jest.spyOn(NavigationService, 'dismissAllModals').mockResolvedValue();

let store: AppStore;

beforeEach(async () => {
  jest.clearAllMocks();
  store = await createAppStore(true);
  read.mockResolvedValue({ errorMessages: [{ errorMessage: { copy: 'No seats left' } }] });
});

const hold = (incident: Partial<Incident>) => {
  const held: Incident = { isFatal: false, code: '7', actionable: 'CONTINUE', ...incident };
  store.dispatch({ type: ErrorActionTypes.GLOBAL_ERROR, incident: held });
  return held;
};

const open = async () => {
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
  'an incident to %s closes the modals %i times with its button',
  async (actionable, times) => {
    hold({ actionable });
    await open();
    expect(screen.getByText('No seats left')).toBeOnTheScreen();
    expect(screen.getByText('7')).toBeOnTheScreen();
    await pressButton();
    expect(dismissOverlay).toHaveBeenCalledWith('overlay');
    expect(dismissAllModals).toHaveBeenCalledTimes(times);
    expect(store.getState().errorHandling.incident).toBeNull();
  },
);

test('the cross closes nothing but the overlay', async () => {
  hold({ actionable: 'ABORT' });
  await open();
  await act(async () => fireEvent.press(screen.getByTestId('ERROR_CROSS')));
  expect(dismissOverlay).toHaveBeenCalled();
  expect(dismissAllModals).not.toHaveBeenCalled();
});

test('without words of the content service it says so in its own', async () => {
  read.mockRejectedValue(new Error('offline'));
  hold({});
  await open();
  expect(screen.getByText(/Try again in a few minutes|Inténtalo de nuevo en/)).toBeOnTheScreen();
});

test('a declined card is told as such without the content service', async () => {
  read.mockRejectedValue(new Error('offline'));
  hold({ code: '22111310' });
  await open();
  expect(screen.getByText(/nothing was charged|no se hizo ningún cargo/)).toBeOnTheScreen();
});

test('closes at once when there is no failure', async () => {
  await open();
  expect(dismissOverlay).toHaveBeenCalledTimes(1);
  expect(screen.queryByTestId('ERROR_BUTTON')).toBeNull();
});

test('an own action that settles the error takes the overlay away, another one leaves it', async () => {
  const action = jest.fn();
  store.dispatch(setCustomErrorMessage({ incident: hold({}), actionHandleContinue: action }));
  await open();
  expect(read).not.toHaveBeenCalled();
  await pressButton();
  expect(dismissOverlay).not.toHaveBeenCalled();
  action.mockImplementation(() => store.dispatch(resetErrorHandling()));
  await pressButton();
  expect(dismissOverlay).toHaveBeenCalledTimes(1);
});
