import { useMemo } from 'react';
import { useSelector } from 'react-redux';

import type { RootState } from '#/store/asyncActions';

import { getSectionProgress, type SectionProgress } from './completeness';
import type { PassengerFormData } from './loadPassengerForm';

export const useSectionProgress = (passenger: PassengerFormData): readonly SectionProgress[] => {
  const { form, formOptions, passengerIndex } = passenger;
  const progress = useSelector((state: RootState) => {
    const record = state.form[form];
    const residence = state.travelersResidence.find(
      (entry) => entry.passengerIndex === passengerIndex,
    );
    const content = { values: record?.values ?? {}, errors: record?.syncErrors ?? {} };
    // A string stays equal as long as nothing in it has changed.
    return JSON.stringify(getSectionProgress(content, formOptions, residence));
  });
  return useMemo(() => JSON.parse(progress) as SectionProgress[], [progress]);
};
