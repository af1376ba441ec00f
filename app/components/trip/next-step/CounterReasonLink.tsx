import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';

import Touchable from '#/components/controls/touchable/Touchable';
import { Text, useTranslations } from '#/components/text';
import { getServicePage } from '#/models/trips/restrictedServices';
import type { CounterReason } from '#/models/trips/travelerCheckin';
import { showDialog } from '#/platform/dialog';
import { openUrl } from '#/platform/open-url';
import { getLanguage } from '#/store/sessionSelectors';

/** One line, such as "Ana · Pet in the cabin", that opens what the travelers have to bring. */
export const CounterReasonLink = ({ names, service }: CounterReason) => {
  const t = useTranslations();
  const page = getServicePage(service, useSelector(getLanguage));
  const title = t(service.title);
  const openDetails = () =>
    showDialog({
      title,
      message: t(service.description),
      buttons: [
        ...(page
          ? [{ text: t('NATIVE_CKI_APP_MSG_MORE_INFO_BTN'), onPress: () => void openUrl(page) }]
          : []),
        { text: t('NATIVE_CKI_APP_MSG_EXIT_BTN'), isCancel: true },
      ],
    });
  return (
    <Touchable accessibilityRole="link" onPress={openDetails} style={styles.line}>
      <Text tone="link">{[names.join(', '), title].filter(Boolean).join(' · ')}</Text>
    </Touchable>
  );
};

const styles = StyleSheet.create({ line: { justifyContent: 'center', minHeight: 44 } });
