import { act, fireEvent, screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { NavigationService } from '#/config/NavigationService';
import { CmsService } from '#/services/CmsService';
import type { CmsComponent } from '#/services/content/components';

import BaggagePolicy from './BaggagePolicy';

const cells = (...texts: string[]) => texts.map((text) => ({ text }));
const option = (name: string, ...rows: string[][]) => ({
  name,
  body: rows.map((row) => cells(...row)),
});

const publish = (...components: CmsComponent[]) => {
  const page = { components, googleRichSnippets: [], pathAliases: {} };
  return jest
    .spyOn(CmsService, 'getComponents')
    .mockResolvedValue({ 'travel-information/baggage': page });
};
const showModal = jest.spyOn(NavigationService, 'showModal').mockResolvedValue('picker');
jest.spyOn(NavigationService, 'dismissModal').mockResolvedValue();

const select = (field: RegExp, name: string) => {
  fireEvent.press(screen.getByRole('button', { name: field }));
  const { onPress } = showModal.mock.lastCall![0].passProps as {
    onPress: (name: string, componentId: string) => void;
  };
  act(() => onPress(name, 'picker'));
};

test('shows what a fare includes, by flight and traveler', async () => {
  publish(
    { title: 'Bags' },
    {
      shortText: 'Your flight',
      head: cells('Fare', 'In the cabin', 'Checked', 'Extra'),
      superOptions: [
        { name: 'Home', options: [option('Adults', ['Basic', '10 kg', '0'])] },
        {
          name: 'Abroad',
          options: [option('Adults', ['Plus', '15 kg', '1']), option('Infants', ['All', '5 kg'])],
        },
      ],
    },
  );
  await renderPage(BaggagePolicy);
  expect(screen.queryByText('10 kg')).toBeNull();
  fireEvent.press(await screen.findByText('Basic'));
  screen.getByText('10 kg');
  screen.getByText('Checked');

  select(/Your flight/, 'Abroad');
  select(/Passengers/, 'Infants');
  fireEvent.press(screen.getByText('All'));
  screen.getByText('5 kg');
  select(/Your flight/, 'Home');
  screen.getByText('Basic');
  expect(screen.queryByText('10 kg')).toBeNull();
});

test('shows a link to the web site if the page has no table', async () => {
  publish({ title: 'Bags' });
  await renderPage(BaggagePolicy);
  expect(await screen.findByText('See all baggage rules')).toBeOnTheScreen();
});

test('shows no rules of the previous market if those of the new one cannot be loaded', async () => {
  const request = publish({ title: 'Bags' });
  const { store } = await renderPage(BaggagePolicy);
  await screen.findByText('See all baggage rules');
  request.mockRejectedValue(new TypeError('offline'));
  const result = { storefront: 'us', language: 'en' };
  await act(async () =>
    store.dispatch({ type: 'SET_STOREFRONT_AND_LANGUAGE_AND_DATA_SUCCESS', result }),
  );
  expect(screen.queryByText('See all baggage rules')).toBeNull();
});
