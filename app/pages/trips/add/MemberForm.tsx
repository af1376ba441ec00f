import { memo } from 'react';

import { FormTabContent } from '#/components/form/FormTabContent';
import { KeyboardTypes } from '#/components/form/keyboardTypes';
import { openPicker } from '#/components/form/openPicker';
import { FormikUIInputText } from '#/components/form/text/FormikUIInputText';
import { getMaxMemberNumberLength } from '#/components/form/validation/tripValidators';
import { getFFPOptionList } from '#/models/forms/frequentFlyerPrograms';
import { lookupTypes } from '#/services/lookupTypes';

import { type LookupFormProps, useLookupForm } from './useLookupForm';

const NONE = 'none';

export const MemberForm = memo((props: LookupFormProps) => {
  const { form, inputs } = useLookupForm(lookupTypes.FREQUENT_FLYER, props);
  const program = inputs.getInputTextProps('frequentFlyerProgram', {
    editable: false,
    icon: 'ARROW_DOWN',
  });
  const selectedProgram = form.values.frequentFlyerProgram as { key: string; value: string };

  const maxLength = getMaxMemberNumberLength(selectedProgram.key);

  const openProgramPicker = () => {
    const list = getFFPOptionList().map(({ label, ...option }) => ({ ...option, text: label }));
    const picker = {
      title: program.label,
      selected: selectedProgram.key,
      originPageName: 'FFP',
      list,
    };
    openPicker({ ...picker, showSearch: true }, (code) => {
      const option = list.find(({ value }) => value === code && code !== NONE);
      program.input.onBlur(false);
      program.input.onChange({ key: option?.key ?? '', value: option?.text ?? '' });
    });
  };

  return (
    <FormTabContent>
      <FormikUIInputText
        {...program}
        clearButton={false}
        input={{ ...program.input, value: selectedProgram.value }}
        onPress={openProgramPicker}
        showValidationIcon={false}
      />
      <FormikUIInputText
        {...inputs.getInputTextProps('frequentFlyerNumber', { maxLength })}
        autoCorrect={false}
        keyboardType={maxLength ? KeyboardTypes.NUMERIC : KeyboardTypes.DEFAULT}
        onSubmitEditing={inputs.handleSubmitEditing('lastName')}
      />
      <FormikUIInputText
        {...inputs.getInputTextProps('lastName', { autoCapitalize: 'words' })}
        autoCorrect={false}
        onSubmitEditing={props.onSubmit}
      />
    </FormTabContent>
  );
});
