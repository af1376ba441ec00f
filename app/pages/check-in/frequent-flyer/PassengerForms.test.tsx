import { act, fireEvent, screen } from '@testing-library/react-native';

import { withForm } from '#/components/form/engine/withForm';
import { renderPage } from '#/components/page/pageTestUtils';
import { cartRecord, readCart, travelerRecord } from '#/models/cart/cartFixtures';
import { makeLegIn } from '#/models/trips/fixtures';
import { flushPendingEdits } from '#/platform/pending-edits';

import { applyEntries, type Entries } from './entries';
import { PassengerForms } from './PassengerForms';

test('letters in a frequent flyer number are saved as capitals', async () => {
  const cart = readCart(cartRecord([travelerRecord(0, [0])]));
  const Form = withForm({ form: 'numbers' })(() => (
    <PassengerForms leg={makeLegIn(20)} cart={cart} isManageBooking editableEntries={{}} />
  ));
  const { store } = await renderPage(Form);
  fireEvent.changeText(screen.getByLabelText(/number/i), 'ab 12c 345');
  act(flushPendingEdits);
  const entries = store.getState().form.numbers!.values as Entries;
  expect(applyEntries(cart, entries).travelerInfo.first()?.frequentFlyerNumber).toBe('AB12C345');
});
