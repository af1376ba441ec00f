import { type StyleProp, Text, type TextStyle } from 'react-native';

import { normalizeString } from './normalizeString';

interface TextPart {
  text: string;
  isMatch: boolean;
}

/** Cuts a text where the search occurs in it, whatever its accents and capitals. */
export const splitAtMatches = (text: string, search: string): TextPart[] => {
  const wanted = normalizeString(search).toLowerCase().trim();
  if (!wanted) return [{ text, isMatch: false }];
  const compared = normalizeString(text).toLowerCase();
  const pieces: TextPart[] = [];
  let end = 0;
  for (let at = compared.indexOf(wanted); at >= 0; at = compared.indexOf(wanted, end)) {
    if (at > end) pieces.push({ text: text.slice(end, at), isMatch: false });
    end = at + wanted.length;
    pieces.push({ text: text.slice(at, end), isMatch: true });
  }
  if (end < text.length) pieces.push({ text: text.slice(end), isMatch: false });
  return pieces;
};

export const hasMatch = (text: string, search: string): boolean =>
  splitAtMatches(text, search).some(({ isMatch }) => isMatch);

interface Props {
  text: string;
  search: string;
  style: StyleProp<TextStyle>;
  matchStyle: StyleProp<TextStyle>;
}

/** A text in which what was searched for stands out. */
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
