import { fireEvent, render, screen } from '@testing-library/react-native';
import { Linking, Text } from 'react-native';

import Markdown from './Markdown';

const TEXT = `# Bags

One **piece** &amp; a [policy](https://norvane.example/bags).<br>New line

- first
- second

3. third`;

test('renders headings, emphasis, line breaks and lists, and opens links', () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  render(<Markdown>{TEXT}</Markdown>);
  expect(screen.getByRole('heading')).toHaveTextContent('Bags');
  expect(screen.getByText(/^One/)).toHaveTextContent('One piece & a policy. New line');
  expect(screen.getByText('second')).toBeTruthy();
  expect(screen.getByText('3. ')).toBeTruthy();
  fireEvent.press(screen.getByRole('link'));
  expect(openURL).toHaveBeenCalledWith('https://norvane.example/bags');
});

test('lets a screen change the style of an element or render it itself', () => {
  render(
    <Markdown
      styles={{ strong: { color: 'red' } }}
      rules={{ paragraph: ({ children }) => <Text testID="own">{children}</Text> }}
    >
      {'Costs **less**'}
    </Markdown>,
  );
  expect(screen.getByTestId('own')).toHaveTextContent('Costs less');
  expect(screen.getByText('less')).toHaveStyle({ color: 'red' });
});
