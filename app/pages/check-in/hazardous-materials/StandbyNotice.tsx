import { CollapsibleSummaryBox } from '#/components/form/collapsible-summary';
import Card from '#/components/layout/card/Card';
import { Text, useTranslations } from '#/components/text';

export const StandbyNotice = () => {
  const t = useTranslations();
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
        <Text>{t('NATIVE_STANDBY_RESERVATION_DISCLAIMER_DESCRIPTION')}</Text>
      </CollapsibleSummaryBox>
    </Card>
  );
};
