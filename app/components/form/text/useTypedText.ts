import { useLayoutEffect, useRef, useState } from 'react';

import { asText } from '../validation/fieldValidator';

/** Written as methods, so that each field may name the kind of value it holds. */
export interface TextTransformers {
  /** From the value to the text shown. */
  inputTransformer?(value: unknown): unknown;
  /** From the typed text, and the text shown before, to the value. */
  outputTransformer?(text: string, previous: string): unknown;
  /** Puts typed or pasted text in order before anything else looks at it. */
  normalizeText?(text: string, previous: string): string;
  maxLength?: number;
}

/** Of papers and of all programmes for travellers. They have capital letters, however they are typed. */
const UPPERCASE_NUMBER_FIELDS =
  /(^|\.)((frequentFlyer|corporateFrequentFlyer|passport|visa|redress)Number|numberDocument|ktn)\d?$/;
/** It may also be an e-mail address. */
const ACCOUNT_NUMBER_FIELD = /(^|\.)accountNumber$/;

const removeSpaces = (text: string): string => text.replace(/\s/g, '');

/** How a field with this name puts texts in order unless it says so itself: such numbers are written in groups. */
export const getNormalizer = (name = ''): TextTransformers['normalizeText'] => {
  if (UPPERCASE_NUMBER_FIELDS.test(name)) return (text) => removeSpaces(text).toUpperCase();
  return ACCOUNT_NUMBER_FIELD.test(name) ? removeSpaces : undefined;
};

/** Digits as Arabic, Persian and Chinese keyboards write them. */
const NON_LATIN_DIGIT = /[\u0660-\u0669\u06f0-\u06f9\uff10-\uff19]/g;

const toLatinDigits = (text: string): string =>
  text.replace(NON_LATIN_DIGIT, (digit) => String(digit.charCodeAt(0) % 16));

/** Phones copy numbers from their contacts with marks for the direction of reading, which nobody sees or can delete. */
const removeInvisibleCharacters = (text: string): string => text.replace(/\p{Cf}/gu, '');

/** Keyboards put a blank behind each word that they complete, and fingers a second one. Passwords can have both. */
const removeExtraSpaces = (text: string, isPassword: boolean): string =>
  isPassword ? text : text.trim().replace(/ {2,}/g, ' ');

interface Options extends TextTransformers {
  name?: string;
  isPassword?: boolean;
  value: unknown;
  onValueChange: (value: unknown) => void;
}

/**
 * The text that a field shows: what was typed last, until the owner's value changes. A value that differs from
 * the last one replaces the text at once.
 */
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
  const [typed, setTyped] = useState<{ over: unknown; text?: string }>({ over: value });
  if (!Object.is(typed.over, value)) {
    // Who types on needs the blank that the value lacks.
    const isOwn = typed.text !== undefined && value === removeExtraSpaces(typed.text, isPassword);
    setTyped({ over: value, text: isOwn ? typed.text : undefined });
  }
  const draft = Object.is(typed.over, value) ? typed.text : undefined;
  // What is there already stays whole, however long it is.
  const shown = draft ?? asText(inputTransformer(value));

  // Phones can tell of several letters before the field is drawn again.
  const latest = useRef(shown);
  useLayoutEffect(() => {
    latest.current = shown;
  });
  const type = (entry: string) => {
    const text = toLatinDigits(removeInvisibleCharacters(entry));
    const before = latest.current;
    if (text === before) {
      return;
    }
    // A typed text is shown by the same rule as a value.
    const room = Math.max(maxLength, before.length);
    const next = asText(inputTransformer(normalizeText(text, before))).slice(0, room);
    latest.current = next;
    setTyped({ over: value, text: next });
    onValueChange(outputTransformer(next, before));
  };

  /** Whoever leaves the field has done with it: spare blanks go. */
  const trimText = () => type(removeExtraSpaces(latest.current, isPassword));

  return { shown, type, trimText };
};
