import { act, screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { setClock } from '#/platform/clock';
import { makeState } from '#/reducers/stateFixtures';

import { CashReferences } from './CashReferences';

test('the references for shops are hidden after the deadline', async () => {
  setClock('2026-03-01T10:00:00Z');
  const payment = {
    pnrCode: 'HELDAA',
    payUntil: '2026-03-02T10:00:00Z',
    total: 1035,
    currencyCode: 'MXN',
    references: [{ shops: 'Tienda Luna', number: '18214665457' }],
  };
  const state = { ...makeState(), cashPayments: [payment] };
  await renderPage(CashReferences, { pnrCode: 'HELDAA' }, state);
  expect(screen.getByText('18214665457')).toBeOnTheScreen();
  act(() => setClock('2026-03-02T10:01:00Z'));
  expect(screen.queryByText('18214665457')).toBeNull();
});
