import { View } from 'react-native';

import { CollapsibleSummaryText } from '#/components/form/collapsible-summary';

import type { TravelerPart } from '../shared/travelerParts';
import { getSummaryLines } from './summaryLines';
import { useTraveler } from './TravelerContext';

/** What the profile knows of a part. What is missing or wrong stands out. */
export const Summary = ({ part }: { part: TravelerPart }) => (
  <View>
    {getSummaryLines(part, useTraveler()).map(({ textId, value, error }) => (
      <CollapsibleSummaryText key={textId} textId={textId} value={value} error={error} />
    ))}
  </View>
);
