import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { legacy_createStore } from 'redux';

import { NavigationService } from '#/config/NavigationService';
import TranslateManager from '#/config/TranslateManager';
import en from '#/static/texts/en/components.json';

import AppFeedback from '.';

test('few stars ask for words, many do not', () => {
  const close = jest.spyOn(NavigationService, 'dismissModal').mockResolvedValue(undefined);
  const texts = Object.entries(en).map(([key, words]) => [key.replace('NATIVE_', ''), words]);
  const language = { language: 'en', bundles: { NATIVE: Object.fromEntries(texts) } };
  const store = legacy_createStore(() => ({ language, network: { isConnected: true } }));
  TranslateManager.getInstance().setStore(store);
  render(
    <Provider store={store}>
      <AppFeedback componentId="feedback" />
    </Provider>,
  );

  fireEvent.press(screen.getByLabelText('4 of 5 stars'));
  expect(screen.getByText('Send')).toBeTruthy();
  fireEvent.press(screen.getByLabelText('3 of 5 stars'));
  expect(screen.queryByText('Send')).toBeNull();

  fireEvent.changeText(screen.getByLabelText('What can we do better?'), 'More legroom');
  fireEvent.press(screen.getByText('Send feedback'));
  expect(close).toHaveBeenCalledWith('feedback');
});
