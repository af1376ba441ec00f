import { useLayoutEffect, useRef, useState } from 'react';

import { asText } from '../validation/fieldValidator';

/**
 * These are methods and no function properties, so that each field can use a specific type for its
 * value.
 */
export interface TextTransformers {
  inputTransformer?(value: unknown): unknown;
  outputTransformer?(text: string, previous: string): unknown;
  normalizeText?(text: string, previous: string): string;
  maxLength?: number;
}

const UPPERCASE_NUMBER_FIELDS =
  /(^|\.)((frequentFlyer|corporateFrequentFlyer|passport|visa|redress)Number|numberDocument|ktn)\d?$/;
/** An account number can also be an email address, which is not uppercase. */
const ACCOUNT_NUMBER_FIELD = /(^|\.)accountNumber$/;

const removeSpaces = (text: string): string => text.replace(/\s/g, '');

export const getNormalizer = (name = ''): TextTransformers['normalizeText'] => {
  if (UPPERCASE_NUMBER_FIELDS.test(name)) return (text) => removeSpaces(text).toUpperCase();
  return ACCOUNT_NUMBER_FIELD.test(name) ? removeSpaces : undefined;
};

/** Digits from Arabic, Persian and Chinese keyboards. */
const NON_LATIN_DIGIT = /[\u0660-\u0669\u06f0-\u06f9\uff10-\uff19]/g;

const toLatinDigits = (text: string): string =>
  text.replace(NON_LATIN_DIGIT, (digit) => String(digit.charCodeAt(0) % 16));

/** Phones copy numbers from their contacts with invisible characters for the text direction. */
const removeInvisibleCharacters = (text: string): string => text.replace(/\p{Cf}/gu, '');

/**
 * Keyboards add a space after each completed word, and users may add another one. Passwords can
 * contain both.
 */
const removeExtraSpaces = (text: string, isPassword: boolean): string =>
  isPassword ? text : text.trim().replace(/ {2,}/g, ' ');

interface Options extends TextTransformers {
  name?: string;
  isPassword?: boolean;
  value: unknown;
  onValueChange: (value: unknown) => void;
}

/** Returns the displayed text. This is the entered text, until the parent sets another value. */
export const useTypedText = ({
  name,
  value,
  onValueChange,
  isPassword = false,
  inputTransformer = (same) => same,
  outputTransformer = (text) => removeExtraSpaces(text, isPassword),
  normalizeText = getNormalizer(name) ?? ((text) => text),
  maxLength = Number.MAX_SAFE_INTEGER,
}: Options) => {
  const [draft, setDraft] = useState<{ value: unknown; text?: string }>({ value });
  if (!Object.is(draft.value, value)) {
    // The value does not contain the trailing space, which the user needs to continue with the next
    // word.
    const isEnteredValue =
      draft.text !== undefined && value === removeExtraSpaces(draft.text, isPassword);
    setDraft({ value, text: isEnteredValue ? draft.text : undefined });
  }
  const draftText = Object.is(draft.value, value) ? draft.text : undefined;
  // `maxLength` does not shorten an existing value.
  const displayedText = draftText ?? asText(inputTransformer(value));

  // On phones, several changes can arrive before the next render.
  const latestText = useRef(displayedText);
  useLayoutEffect(() => {
    latestText.current = displayedText;
  });
  const enterText = (enteredText: string) => {
    const text = toLatinDigits(removeInvisibleCharacters(enteredText));
    const previousText = latestText.current;
    if (text === previousText) {
      return;
    }
    const limit = Math.max(maxLength, previousText.length);
    const nextText = asText(inputTransformer(normalizeText(text, previousText))).slice(0, limit);
    latestText.current = nextText;
    setDraft({ value, text: nextText });
    onValueChange(outputTransformer(nextText, previousText));
  };

  const trimText = () => enterText(removeExtraSpaces(latestText.current, isPassword));

  return { displayedText, enterText, trimText };
};
