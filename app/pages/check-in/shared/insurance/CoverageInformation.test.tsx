import { act, fireEvent, screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { NavigationService } from '#/config/NavigationService';
import say from '#/static/texts/en';

import CoverageInformation from './CoverageInformation';

test('who cannot be insured for a moment keeps the choice, and saves it again', async () => {
  const dismiss = jest.spyOn(NavigationService, 'dismissModal').mockResolvedValue(undefined);
  const onSave = jest.fn().mockResolvedValueOnce(undefined).mockResolvedValueOnce({});
  const basic = { code: 'QVS', price: 220, isPaid: false, isChosen: false, isShown: true } as const;
  const ana = {
    travelerIndex: 0,
    name: 'Ana Rivera',
    hasBags: true,
    isFlexible: false,
    covers: [basic],
  };
  await renderPage(CoverageInformation, {
    people: [ana],
    isDomestic: true,
    currencyCode: 'MXN',
    onSave,
  });
  const cover = () =>
    screen.getByRole('checkbox', { name: new RegExp(say.NATIVE_PI_BASIC_INSURANCE) });
  const save = () => act(async () => fireEvent.press(screen.getByText(say.NATIVE_BUTTON_SAVE)));

  // Her own total, beside what the cover costs.
  expect(screen.getByText('$0')).toBeVisible();
  fireEvent.press(cover());
  expect(screen.getAllByText('$220')).toHaveLength(2);
  await save();
  expect(dismiss).not.toHaveBeenCalled();
  expect(cover()).toBeChecked();
  await save();
  expect(onSave.mock.calls[1]).toEqual(onSave.mock.calls[0]);
  expect(dismiss).toHaveBeenCalledTimes(1);
});
