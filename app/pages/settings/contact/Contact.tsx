import { type ContentPageProps, useContentPage } from '#/components/content/useContentPage';
import { Loaded } from '#/components/page/Loaded';
import { Page } from '#/components/page/Page';
import { useVisitReport } from '#/components/page/useVisitReport';
import { Text, useTexts } from '#/components/text';
import { screenBar } from '#/config/screenBar';
import { openAddress } from '#/platform/open-address';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { PhoneNumbers } from './PhoneNumbers';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    SUBMENU_CONTACT: NoProps;
  }
}

const PAGE = { es: 'contacto', en: 'contact-us' };
/** The department that the app shows, by the name that the page gives it. */
const DEPARTMENTS = ['Ventas', 'Sales'];

const toAddress = (number: string): string =>
  number.startsWith('tel:') ? number : `tel://${number}`;

/** The telephone numbers of the airline. */
const Contact = (props: ContentPageProps) => {
  const t = useTexts();
  const { dispatch } = props;
  const page = useContentPage(PAGE, props);
  useVisitReport('Contact');

  const call = async (number: string) => {
    const address = toAddress(number);
    // No telephone dials an address with blanks.
    await openAddress(address.replace('//', '').replaceAll(' ', ''));
    dispatch(TrackingActions.trackEventEventCallPhoneNumber(address));
  };

  return (
    <Page ground="white">
      <Text tone="quiet">{t('NATIVE_CONTACT_FOR_ALL')}</Text>
      <Loaded load={page}>
        {(components) =>
          components
            .filter(({ headline }) => DEPARTMENTS.includes(String(headline)))
            .map(({ headline, phoneNumbers }, index) => (
              <PhoneNumbers
                key={index}
                title={String(headline)}
                phoneNumbers={String(phoneNumbers ?? '')}
                onPress={call}
              />
            ))
        }
      </Loaded>
    </Page>
  );
};

Contact.navigatorOptions = screenBar({ title: 'NATIVE_PAGETITLE_SUBMENU_CONTACT', hasCross: true });

export default Contact;
