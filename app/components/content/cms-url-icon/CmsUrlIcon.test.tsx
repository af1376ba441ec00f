import { render, waitFor } from '@testing-library/react-native';

import { clientSettings } from '#/services/clientSettings';

import CmsUrlIcon from './CmsUrlIcon.native';

const svg = '<svg viewBox="0 0 8 8"><path d="M0 0h8v8z" /></svg>';

test('whoever fetches a drawing says who asks, and one that does not come leaves its place empty', async () => {
  const ask = jest.spyOn(global, 'fetch').mockImplementation(async () => new Response(svg));
  const { toJSON, rerender } = render(<CmsUrlIcon url="https://norvane.example/a.svg" />);
  await waitFor(() => expect(JSON.stringify(toJSON())).toContain('M0 0h8v8z'));
  const [, request] = ask.mock.calls[0]!;
  expect(request?.headers).toMatchObject({ 'X-QV-APP': clientSettings.appIdentifier });

  ask.mockRejectedValue(new TypeError('offline'));
  rerender(<CmsUrlIcon key="other" url="https://norvane.example/b.svg" />);
  await waitFor(() => expect(ask).toHaveBeenCalledTimes(2));
  expect(JSON.stringify(toJSON())).not.toContain('M0 0h8v8z');
});
