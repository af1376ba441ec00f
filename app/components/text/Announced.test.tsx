import { render } from '@testing-library/react-native';
import { AccessibilityInfo, Text } from 'react-native';

import { Announced } from './Announced';

test('an iPhone says what appears, once, though it knows no live regions', () => {
  const say = jest.spyOn(AccessibilityInfo, 'announceForAccessibility').mockImplementation();
  const strip = (words: string) => (
    <Announced words={words}>
      <Text>{words}</Text>
    </Announced>
  );
  const { rerender } = render(strip(''));
  rerender(strip('No connection'));
  rerender(strip('No connection'));
  expect(say.mock.calls).toEqual([['No connection']]);
});
