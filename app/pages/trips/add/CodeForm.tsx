import { memo } from 'react';

import { FormTabContent } from '#/components/form/FormTabContent';
import { FormikUIInputText } from '#/components/form/text/FormikUIInputText';
import { lookupTypes } from '#/services/lookupTypes';

import { toReservationCode, collapseSpaces } from './lookupForm';
import { type LookupFormProps, useLookupForm } from './useLookupForm';

interface Props extends LookupFormProps {
  pnrCode?: string;
}

export const CodeForm = memo(({ pnrCode = '', ...props }: Props) => {
  const ticketNumber = toReservationCode(pnrCode);
  const { inputs } = useLookupForm(lookupTypes.TICKET, props, { ticketNumber });
  return (
    <FormTabContent>
      <FormikUIInputText
        {...inputs.getInputTextProps('ticketNumber', { autoCapitalize: 'characters' })}
        autoCorrect={false}
        normalizeText={toReservationCode}
        onSubmitEditing={inputs.handleSubmitEditing('lastName')}
      />
      <FormikUIInputText
        {...inputs.getInputTextProps('lastName', { autoCapitalize: 'words' })}
        autoCorrect={false}
        normalizeText={collapseSpaces}
        onSubmitEditing={props.onSubmit}
      />
    </FormTabContent>
  );
});
