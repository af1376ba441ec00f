import { screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { makeCart } from '#/models/trips/fixtures';

import { InfantCompanionLink } from './InfantCompanionLink';

test.each([
  ['asks', 'deselected', { isSelectedToCheckin: false }, 1],
  ['does not ask', 'selected', { isSelectedToCheckin: true }, 0],
  ['does not ask', 'checked in', { isSelectedToCheckin: false, checkinStatus: true }, 0],
])('%s about the infant of a traveler who is %s', async (_asks, _state, fields, count) => {
  const infant = { hasInfant: true, infantFirstName: 'Leo', isEligibleToCheckin: true };
  const travelers = makeCart([{ firstName: 'Ana', ...infant, ...fields }])
    .getAllTravelers()
    .toArray();
  await renderPage(InfantCompanionLink, { travelers });
  expect(screen.queryAllByText(/^Is Leo traveling with another adult/)).toHaveLength(count);
});
