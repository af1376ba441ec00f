import { render, screen } from '@testing-library/react-native';

import { IconGlyphs } from '#/config/theme';

import { LegalText } from './LegalText';

const TEXT = `Before you fly:

[CHECKLIST]
- your passport
- your pass
[/CHECKLIST]

1. Arrive
2. Board

- a bag`;

test.each(['\n', '\r\n'])(
  'lists have check marks inside a checklist block, and numbers or dots elsewhere (lines end with %j)',
  (lineEnd) => {
    render(<LegalText>{TEXT.replaceAll('\n', lineEnd)}</LegalText>);
    expect(screen.queryByText(/CHECKLIST/)).toBeNull();
    expect(screen.getAllByText(IconGlyphs.CHECK, { includeHiddenElements: true })).toHaveLength(2);
    expect(screen.getByText('your passport')).toBeTruthy();
    expect(screen.getByText('2')).toBeTruthy();
    expect(screen.getAllByText('·')).toHaveLength(1);
  },
);
