import { memo } from 'react';

import { FormPage } from '#/components/form/FormPage';
import { FormikUIInputText } from '#/components/form/text/FormikUIInputText';
import { lookupTypes } from '#/services/lookupTypes';
import { useLinkedTrip } from '#/store/trips/linkedTrip';

import { toReservationCode, withSingleBlanks } from './lookupForm';
import { type LookupFormProps, useLookupForm } from './useLookupForm';

/** Finds a trip by the code of its reservation, or by the number of a ticket. A link to it has told the code already. */
export const CodeForm = memo((props: LookupFormProps) => {
  const ticketNumber = toReservationCode(useLinkedTrip());
  const { inputs } = useLookupForm(lookupTypes.TICKET, props, { ticketNumber });
  return (
    <FormPage>
      <FormikUIInputText
        {...inputs.getInputTextProps('ticketNumber', { autoCapitalize: 'characters' })}
        autoCorrect={false}
        normalizeText={toReservationCode}
        onSubmitEditing={inputs.handleSubmitEditing('lastName')}
      />
      <FormikUIInputText
        {...inputs.getInputTextProps('lastName', { autoCapitalize: 'words' })}
        autoCorrect={false}
        normalizeText={withSingleBlanks}
        onSubmitEditing={props.onSubmit}
      />
    </FormPage>
  );
});
