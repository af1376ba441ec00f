import { fireEvent, render, screen } from '@testing-library/react-native';

import { openUrl } from '#/platform/open-url';

import { PartnerCheckIn } from './PartnerCheckIn';

jest.mock('#/platform/open-url', () => ({ openUrl: jest.fn() }));

test('shows sites by their names, and opens the web check-in wherever the user presses', () => {
  const text = 'See [HTTPS://www.delta.com/trips](https://delta.com/en), www.klm.com or **af.fr**.';
  render(<PartnerCheckIn text={text} link="https://delta.com/checkin" />);
  expect(screen.getByRole('link')).toHaveTextContent('See delta, klm or af.');
  fireEvent.press(screen.getByText('delta'));
  expect(openUrl).toHaveBeenCalledWith('https://delta.com/checkin');
});
