/*
 * Shows a field's value as plain text, in one of three ways. Text with style rules is split into
 * styled pieces, empty text gives way to the placeholder, and other text appears with an optional
 * flag and number. The flag, number and locked style therefore apply only to the last case.
 */
import { type StyleProp, Text, type TextStyle } from 'react-native';
import { MAX_FONT_SCALE } from '#/config/theme';
import { findImage } from '#/config/theme/images';
import { ImageRound } from '../ImageRound';
import { styles } from './textField.styles';

/** Splits a text at `separator`. Each part gets the style with the same index. */
export interface SpecialStyleRules {
  separator?: string;
  styles?: readonly StyleProp<TextStyle>[];
}

interface Props {
  text: string;
  placeholder: string;
  specialStyleRules?: SpecialStyleRules;
  passportNationality?: string;
  passportNumber?: string;
  isLocked?: boolean;
}

const StyledPieces = ({ text, rules }: { text: string; rules: SpecialStyleRules }) => {
  // With the separator "/", "AB/12" becomes "AB" with style 0 and "12" with style 1; the separator
  // itself is not shown. Pieces beyond the end of `styles` keep just the outer style.
  const pieces = rules.separator ? text.split(rules.separator) : [text];
  return (
    <Text maxFontSizeMultiplier={MAX_FONT_SCALE} numberOfLines={1} style={styles.readOnly}>
      {pieces.map((piece, index) => (
        <Text key={`${index}${piece}`} style={rules.styles?.[index]}>
          {piece}
        </Text>
      ))}
    </Text>
  );
};

export const ReadOnlyText = ({
  text,
  placeholder,
  specialStyleRules = {},
  passportNationality,
  passportNumber,
  isLocked = false,
}: Props) => {
  // An empty object, which is also the default, counts as having no rules.
  const hasRules = Object.keys(specialStyleRules).length > 0;
  if (text && hasRules) {
    return <StyledPieces rules={specialStyleRules} text={text} />;
  }
  if (!text) {
    return (
      <Text
        maxFontSizeMultiplier={MAX_FONT_SCALE}
        numberOfLines={1}
        style={[styles.readOnly, hasRules ? styles.faint : styles.placeholder]}
      >
        {placeholder}
      </Text>
    );
  }
  // A nationality for which `findImage` finds nothing gets no flag.
  return (
    <>
      {passportNationality && findImage(passportNationality) !== undefined && (
        <ImageRound height={25} image={passportNationality} style={styles.flag} width={25} />
      )}
      <Text
        maxFontSizeMultiplier={MAX_FONT_SCALE}
        numberOfLines={1}
        style={[styles.readOnly, isLocked && styles.locked]}
      >
        {text}
      </Text>
      {passportNumber && (
        <Text maxFontSizeMultiplier={MAX_FONT_SCALE} style={styles.number}>
          {passportNumber}
        </Text>
      )}
    </>
  );
};
