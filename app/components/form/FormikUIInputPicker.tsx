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
  innerProps: FormikUIInputTextProps;
  originPageName: string;
}

interface OptionsProps extends PickerProps {
  options: readonly SelectOption[];
  resetState?: () => void;
}

const FormikUIInputPicker = ({ innerProps, options, originPageName, resetState }: OptionsProps) => {
  const { input = {}, enabledOnPress } = innerProps;
  const selectedOption = options.find(({ value }) => value === input.value);
  const saveValue = useStableCallback((value: unknown) => {
    if (value !== input.value) {
      resetState?.();
      input.onBlur?.(false);
      input.onChange?.(value);
    }
  });
  const openOptions = useStableCallback(() => {
    const picker = { title: innerProps.label, selected: input.value, originPageName };
    openPicker({ ...picker, list: options, showSearch: true }, saveValue);
  });
  return (
    <FormikUIInputText
      {...innerProps}
      input={{ ...input, value: selectedOption?.text ?? '' }}
      onPress={enabledOnPress ? openOptions : undefined}
    />
  );
};

interface CountryProps extends PickerProps {
  countryOptions: readonly SelectOption[];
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
