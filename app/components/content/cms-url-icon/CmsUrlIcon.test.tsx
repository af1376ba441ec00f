import { render, waitFor } from '@testing-library/react-native';

import { clientSettings } from '#/services/clientSettings';

import CmsUrlIcon from './CmsUrlIcon.native';

const svg = '<svg viewBox="0 0 8 8"><path d="M0 0h8v8z" /></svg>';

test('requests an SVG with the app identifier, and shows nothing if it cannot be loaded', async () => {
  const fetchMock = jest.spyOn(global, 'fetch').mockImplementation(async () => new Response(svg));
  const { toJSON, rerender } = render(<CmsUrlIcon url="https://norvane.example/a.svg" />);
  await waitFor(() => expect(JSON.stringify(toJSON())).toContain('M0 0h8v8z'));
  const [, request] = fetchMock.mock.calls[0]!;
  expect(request?.headers).toMatchObject({ 'X-QV-APP': clientSettings.appIdentifier });

  fetchMock.mockRejectedValue(new TypeError('offline'));
  rerender(<CmsUrlIcon key="other" url="https://norvane.example/b.svg" />);
  await waitFor(() => expect(fetchMock).toHaveBeenCalledTimes(2));
  expect(JSON.stringify(toJSON())).not.toContain('M0 0h8v8z');
});
