import { act, fireEvent, screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { NavigationService } from '#/config/NavigationService';
import say from '#/static/texts/en';

import CoverageInformation from './CoverageInformation';

test('keeps the selected covers if they cannot be saved, so that the user can save them again', async () => {
  const dismiss = jest.spyOn(NavigationService, 'dismissModal').mockResolvedValue(undefined);
  const onSave = jest.fn().mockResolvedValueOnce(undefined).mockResolvedValueOnce({});
  const basic = {
    code: 'QVS',
    price: 220,
    isPaid: false,
    isSelected: false,
    isShown: true,
  } as const;
  const ana = {
    travelerIndex: 0,
    name: 'Ana Rivera',
    hasBags: true,
    isFlexible: false,
    covers: [basic],
  };
  await renderPage(CoverageInformation, {
    travelers: [ana],
    isDomestic: true,
    currencyCode: 'MXN',
    onSave,
  });
  const getCover = () =>
    screen.getByRole('checkbox', { name: new RegExp(say.NATIVE_PI_BASIC_INSURANCE) });
  const save = () => act(async () => fireEvent.press(screen.getByText(say.NATIVE_BUTTON_SAVE)));

  // The traveler's total, in addition to the price of the cover.
  expect(screen.getByText('$0')).toBeVisible();
  fireEvent.press(getCover());
  expect(screen.getAllByText('$220')).toHaveLength(2);
  await save();
  expect(dismiss).not.toHaveBeenCalled();
  expect(getCover()).toBeChecked();
  await save();
  expect(onSave.mock.calls[1]).toEqual(onSave.mock.calls[0]);
  expect(dismiss).toHaveBeenCalledTimes(1);
});
