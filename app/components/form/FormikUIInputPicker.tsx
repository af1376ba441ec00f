import { memo } from 'react';
import { useStableCallback } from '#/components/page/useStableCallback';
import { openPicker } from './openPicker';
import { FormikUIInputText, type FormikUIInputTextProps } from './text/FormikUIInputText';

export interface SelectOption {
  key: string;
  text: string;
  value: string;
  otherNames?: readonly string[];
}

interface PickerProps {
  /** Normally of `getInputTextProps`, with `editable` false. */
  innerProps: FormikUIInputTextProps;
  originPageName: string;
}

interface OptionsProps extends PickerProps {
  options: readonly SelectOption[];
  resetState?: () => void;
}

/** A field of a schema form that is chosen from a list on a page of its own. */
const FormikUIInputPicker = ({ innerProps, options, originPageName, resetState }: OptionsProps) => {
  const { input = {}, enabledOnPress } = innerProps;
  const chosen = options.find(({ value }) => value === input.value);
  const store = useStableCallback((value: unknown) => {
    if (value !== input.value) {
      resetState?.();
      input.onBlur?.(false);
      input.onChange?.(value);
    }
  });
  const open = useStableCallback(() => {
    const picker = { title: innerProps.label, selected: input.value, originPageName };
    openPicker({ ...picker, list: options, showSearch: true }, store);
  });
  return (
    <FormikUIInputText
      {...innerProps}
      input={{ ...input, value: chosen?.text ?? '' }}
      onPress={enabledOnPress ? open : undefined}
    />
  );
};

interface CountryProps extends PickerProps {
  countryOptions: readonly SelectOption[];
  /** Clears what depends on the country. */
  resetState?: () => void;
}

export const FormikUIInputCountry = memo(({ countryOptions, ...props }: CountryProps) => (
  <FormikUIInputPicker {...props} options={countryOptions} />
));

interface StateProps extends PickerProps {
  stateOptions: readonly SelectOption[];
}

export const FormikUIInputState = memo(({ stateOptions, ...props }: StateProps) => (
  <FormikUIInputPicker {...props} options={stateOptions} />
));
