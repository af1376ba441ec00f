import { type ContentPageProps, useContentPage } from '#/components/content/useContentPage';
import { AsyncContent } from '#/components/page/AsyncContent';
import { Page } from '#/components/page/Page';
import { useTrackScreenView } from '#/components/page/useTrackScreenView';
import { createTopBar } from '#/config/createTopBar';
import { openUrl } from '#/platform/open-url';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { PhoneNumbers } from './PhoneNumbers';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    SUBMENU_CONTACT: NoProps;
  }
}

const PAGE = { es: 'contacto', en: 'contact-us' };
/** Headline of the only department that the app shows, in both languages. */
const DEPARTMENTS = ['Ventas', 'Sales'];

const toPhoneUrl = (number: string): string =>
  number.startsWith('tel:') ? number : `tel://${number}`;

const Contact = (props: ContentPageProps) => {
  const { dispatch } = props;
  const page = useContentPage(PAGE, props);
  useTrackScreenView('Contact');

  const call = async (number: string) => {
    const url = toPhoneUrl(number);
    // Phones do not dial a URL with spaces.
    await openUrl(url.replace('//', '').replaceAll(' ', ''));
    dispatch(TrackingActions.trackEventEventCallPhoneNumber(url));
  };

  return (
    <Page background="white">
      <AsyncContent load={page}>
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
      </AsyncContent>
    </Page>
  );
};

Contact.navigatorOptions = createTopBar({
  title: 'NATIVE_PAGETITLE_SUBMENU_CONTACT',
  showClose: true,
});

export default Contact;
