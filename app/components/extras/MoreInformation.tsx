import { useSelector } from 'react-redux';

import Link from '#/components/controls/link/Link';
import { useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { getSiteMarket } from '#/store/sessionSelectors';

const TYPES_WITH_DETAILS = ['QVS', 'QVK', 'DPM', 'DPI'] as const;

/** Opens a page that explains an extra, or all parts of a kit. */
export const MoreInformation = ({ types }: { types: readonly (string | null | undefined)[] }) => {
  const t = useTranslations();
  const storeTranslation = useSelector(getSiteMarket);
  const extras = TYPES_WITH_DETAILS.filter((type) => types.includes(type)).map((type) => ({
    type,
    title: t(`NATIVE_ANCILLARIES_MORE_INFORMATION_TITLE_${type}`),
    text: t(`NATIVE_ANCILLARIES_MORE_INFORMATION_COPY_${type}`),
  }));
  if (extras.length === 0) return null;
  const label = t('NATIVE_ANCILLARIES_MORE_INFORMATION');
  const terms = t('NATIVE_BOOKING_TRAVELER_INSURANCE_TERMS_AND_CONDITIONS', { storeTranslation });
  const open = () =>
    NavigationService.showModal({
      screen: ScreenNames.ADDITIONAL_INFO,
      title: label,
      passProps: {
        markdown: true,
        text: extras
          .flatMap(({ type, title, text }) => [
            `# ${title}`,
            text,
            ...(type === 'QVS' ? [terms] : []),
          ])
          .join('\n\n'),
      },
    });
  return (
    <Link
      accessibilityLabel={`${label}: ${extras.map(({ title }) => title).join(', ')}`}
      onPress={open}
    >
      {label}
    </Link>
  );
};
