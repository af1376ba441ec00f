import { Linking } from 'react-native';

import { openUrl } from '.';

test.each([
  ['http://norvane.example/card', 'https://norvane.example/card'],
  ['tel:+525501004000', 'tel:+525501004000'],
  ['javascript:alert(1)', undefined],
])('the link %s opens %s', async (url, opened) => {
  const openURL = jest.spyOn(Linking, 'openURL').mockClear().mockResolvedValue(true);
  expect(await openUrl(url)).toBe(opened !== undefined);
  expect(openURL.mock.calls.flat()).toEqual(opened ? [opened] : []);
});
