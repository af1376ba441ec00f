import { View } from 'react-native';

import { CollapsibleSummaryText } from '#/components/form/collapsible-summary';

import type { ProfileSection } from '../shared/profileSections';
import { getSummaryLines } from './getSummaryLines';
import { useTraveler } from './TravelerContext';

export const ProfileSectionSummary = ({ section }: { section: ProfileSection }) => (
  <View>
    {getSummaryLines(section, useTraveler()).map(({ textId, value, error }) => (
      <CollapsibleSummaryText key={textId} textId={textId} value={value} error={error} />
    ))}
  </View>
);
