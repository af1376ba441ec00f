/*
 * Builds the props of form fields from a name, a label and an optional placeholder, and adds the
 * countries and the storefront from the store where a field needs them. All text and phone fields
 * of one hook call share a single reference array, through which a submission moves the focus.
 */
import { useState } from 'react';
import { useSelector } from 'react-redux';

import type { FieldName } from '#/models/forms/FormFields';
import type { RootState } from '#/store/asyncActions';
import { getStorefront } from '#/store/sessionSelectors';

import { countryOptionList } from './countryOptions';
import { type FieldReference, focusNextField } from './focusNextField';

export const useFormFields = <Name extends FieldName>() => {
  const storefront = useSelector(getStorefront);
  const countryContent = useSelector(({ country }: RootState) => country.countryContent);
  // The "next" key of the keyboard moves the focus through these fields.
  const [referenceContainer] = useState<FieldReference[]>(() => []);

  const text = (name: Name, label: string, placeholder?: string) => ({
    name,
    label,
    placeholder,
    referenceContainer,
    // The caller passes `from` at submission; it is not taken from `name` here.
    onSubmitEditing: (from: string) => focusNextField(referenceContainer, from),
  });
  const picker = (name: Name, label: string, placeholder?: string) => ({
    name,
    label,
    placeholder,
    icon: 'ARROW_DOWN' as const,
  });
  return {
    text,
    picker,
    country: (name: Name, label: string, placeholder?: string) => ({
      ...picker(name, label, placeholder),
      options: countryOptionList(countryContent),
    }),
    // Based on `text` and not on `picker`, so that phone fields share the same focus order.
    phone: (name: Name, label: string, placeholder?: string) => ({
      ...text(name, label, placeholder),
      countryContent,
      storefront,
      showRightIcons: true,
    }),
  };
};
