import { act, waitFor } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { BOOK_A_FLIGHT_FORM_ID } from '#/models/booking/formIds';
import { initialize } from '#/reducers/form';
import { BenefitsCmsService } from '#/services/content/fareContent';
import { toFareTypeBenefits } from '#/services/content/fareTypeBenefits';
import { offerBuiltInData } from '#/store/content/builtInData';

import { useFareTypeBenefits } from './useFareTypeBenefits';

jest.mock('#/services/content/fareTypeBenefits', () => ({ toFareTypeBenefits: jest.fn() }));

test('a search from a link, whose airports have no country, gets the rules for changes on its route', async () => {
  jest.spyOn(BenefitsCmsService, 'retrieveFareBenefits').mockResolvedValue([]);
  const { store } = await renderPage(() => void useFareTypeBenefits());
  const search = { origin: { code: 'MEX' }, destination: { code: 'LAX' } };
  await act(async () => {
    store.dispatch(offerBuiltInData('en'));
    store.dispatch(initialize(BOOK_A_FLIGHT_FORM_ID, search));
  });
  const route = expect.objectContaining({ from: 'Mexico', to: 'United States' });
  await waitFor(() => expect(toFareTypeBenefits).toHaveBeenLastCalledWith([], route));
});
