import { type StyleProp, Text, type TextStyle } from 'react-native';

import { normalizeString } from './normalizeString';

interface TextPart {
  text: string;
  isMatch: boolean;
}

export const splitAtMatches = (text: string, search: string): TextPart[] => {
  const normalizedSearch = normalizeString(search).toLowerCase().trim();
  if (!normalizedSearch) return [{ text, isMatch: false }];
  const normalizedText = normalizeString(text).toLowerCase();
  const parts: TextPart[] = [];
  let end = 0;
  for (
    let start = normalizedText.indexOf(normalizedSearch);
    start >= 0;
    start = normalizedText.indexOf(normalizedSearch, end)
  ) {
    if (start > end) parts.push({ text: text.slice(end, start), isMatch: false });
    end = start + normalizedSearch.length;
    parts.push({ text: text.slice(start, end), isMatch: true });
  }
  if (end < text.length) parts.push({ text: text.slice(end), isMatch: false });
  return parts;
};

export const hasMatch = (text: string, search: string): boolean =>
  splitAtMatches(text, search).some(({ isMatch }) => isMatch);

interface Props {
  text: string;
  search: string;
  style: StyleProp<TextStyle>;
  matchStyle: StyleProp<TextStyle>;
}

export const HighlightedText = ({ text, search, style, matchStyle }: Props) => (
  <Text style={style}>
    {splitAtMatches(text, search).map((piece, index) =>
      piece.isMatch ? (
        <Text key={index} style={matchStyle}>
          {piece.text}
        </Text>
      ) : (
        piece.text
      ),
    )}
  </Text>
);
