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

test('opens an address without a scheme over https', () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  render(<Markdown>See www.norvane.example</Markdown>);
  fireEvent.press(screen.getByRole('link'));
  expect(openURL).toHaveBeenLastCalledWith('https://www.norvane.example/');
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

test.each([
  ['&iquest;Qu&eacute; a&ntilde;o? &#191;2&times;1&#x3F; &unknown;', '¿Qué año? ¿2×1? &unknown;'],
  ['| Data | Use |\n|---|---|\n| **Name** | Tickets |', 'Data: Name Use: Tickets'],
  [
    '<div>\n  <p>We keep <b>your</b>\n  data&nbsp;safe.<sup>1</sup></p>\n</div>',
    'We keep your data safe.1',
  ],
  ['<ul><li>Age < 2</li><li>**Email**</li></ul>', 'Age < 2Email'],
  ['| Data |\n|---|\n| <ul><li>Name</li><li>Age</li></ul> |', 'Data: Name Age'],
  ['    Indented\n    lines\n\n> and **quoted**', 'Indented linesand quoted'],
  ['Text\n\n<!-- a\n\nb -->\n\n<script>\nrun()\n</script>\n\n<div>', 'Text'],
])('shows all the text of %j', (text, shown) => {
  render(<Markdown>{text}</Markdown>);
  expect(screen.root).toHaveTextContent(shown);
});

test('HTML elements begin a paragraph, and lines of their source do not end it', () => {
  render(<Markdown>{'<dl><dt>Bags</dt>\n\n    <dd>up to\n    **25 kg**</dd></dl>'}</Markdown>);
  expect(screen.getByText('Bags')).toBeTruthy();
  expect(screen.getByText('up to 25 kg', { normalizer: (text) => text })).toBeTruthy();
});

test('HTML elements end before the text and the list that follow them', () => {
  render(<Markdown>{'Free:<ul><li>A seat</li></ul>Or<p>paid:</p>\n- A bag\n- A meal'}</Markdown>);
  for (const text of ['Free:', 'A seat', 'Or', 'paid:', 'A bag', 'A meal'])
    expect(screen.getByText(text)).toBeTruthy();
});
