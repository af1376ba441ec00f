import { CollapsibleSummaryBox } from '#/components/form/collapsible-summary';
import Card from '#/components/layout/card/Card';
import { Text, useTranslations } from '#/components/text';
import { useAirportAdvice } from '#/components/trip/useAirportAdvice';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';

export const StandbyNotice = ({ leg }: { leg: BookedLegUIModel }) => {
  const t = useTranslations();
  const advice = useAirportAdvice(leg, 'joinStandby');
  return (
    <Card>
      <CollapsibleSummaryBox
        open
        title={
          <Text variant="title" level={1}>
            {t('NATIVE_STANDBY_RESERVATION_DISCLAIMER_TITLE')}
          </Text>
        }
        info={<Text>{t('NATIVE_STANDBY_RESERVATION_DISCLAIMER_SUBTITLE')}</Text>}
      >
        <Text>{`${advice} ${t('NATIVE_STANDBY_RESERVATION_DISCLAIMER_DESCRIPTION')}`}</Text>
      </CollapsibleSummaryBox>
    </Card>
  );
};
