import { keepWhole, Text, type TextTone, useTexts } from '#/components/text';
import type { TripSummary } from '#/models/trips/tripSummary';

interface Props {
  summary: TripSummary;
  tone?: TextTone;
}

/** Between which cities a trip goes, and how many travel. */
export const TripPeople = ({ summary, tone = 'quiet' }: Props) => {
  const t = useTexts();
  const { travelers, departureCity, arrivalCity } = summary;
  const route = `${departureCity} ${t('NATIVE_HOME_TO')} ${arrivalCity}`;
  // The number stays on one line with what it counts.
  const people = keepWhole(t.count('NATIVE_MY_TRIPS_TRAVELERS', travelers));
  return <Text tone={tone}>{travelers > 0 ? `${route}, ${people}` : route}</Text>;
};
