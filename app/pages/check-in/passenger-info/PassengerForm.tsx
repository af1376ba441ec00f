import { memo, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { useFormScroller } from '#/components/form/engine/FormScrollView';
import { showField } from '#/components/form/engine/showField';
import { useFormController, withForm } from '#/components/form/engine/withForm';
import { useEffectEvent } from '#/platform/useEffectEvent';

import {
  isPassportWarning,
  passengerInfoValidation,
  type SectionKey,
  sections as keys,
} from './passengerFields';
import { AdditionalDetailsSection } from './sections/AdditionalDetailsSection';
import { DestinationSection } from './sections/DestinationSection';
import { EmergencyContactSection } from './sections/EmergencyContactSection';
import { PassportSection } from './sections/PassportSection';
import { PersonalSection } from './sections/PersonalSection';
import { ResidenceSection } from './sections/ResidenceSection';
import { SpecialServicesSection } from './sections/SpecialServicesSection';
import { type SectionsView, useSections } from './SectionsContext';
import { UseSavedData } from './UseSavedData';

/** Each draws by itself what changes in it. */
const sectionViews = {
  [keys.PASSENGER_INFO]: memo(PersonalSection),
  [keys.PASSPORT_INFO]: memo(PassportSection),
  [keys.ADDITIONAL_DETAILS]: memo(AdditionalDetailsSection),
  [keys.RESIDENCE]: memo(ResidenceSection),
  [keys.DESTINATION_INFO]: memo(DestinationSection),
  [keys.EMERGENCY_CONTACT]: memo(EmergencyContactSection),
  [keys.SPECIAL_SERVICES]: memo(SpecialServicesSection),
};

/** The section before the opened one closes first; only then is its place known. */
const UNTIL_SETTLED = 300;
/** Between the head and the first section, and between that and what was scrolled to. */
const ABOVE = 16;
const ROOM = 12;

interface Props {
  /** So far the page scrolls until its head has shrunk. */
  headWay?: number;
}

/** Brings the section that was opened to the upper edge, and whoever asked for it to what is missing there. */
const useLeadToOpened = ({ opened }: SectionsView, headWay: number) => {
  const controller = useFormController();
  const scroller = useFormScroller();
  const page = useRef<View>(null);
  const places = useRef(new Map<SectionKey, View | null>());

  const lead = useEffectEvent(() => {
    const { section, leadsTo } = opened;
    const place = (section && places.current.get(section)) || null;
    place?.measureInWindow((_left, top) =>
      page.current?.measureInWindow((_pageLeft, pageTop) => {
        const y = Math.max(0, headWay + ABOVE + top - pageTop - ROOM);
        // A field that gets the focus brings itself into view, from wherever the page stands by then.
        scroller?.current?.scrollTo({ y, animated: !leadsTo });
        if (!leadsTo) return;
        const isLed = leadsTo === 'errors' ? controller.submit() : controller.focusFirstError();
        if (!isLed) showField(place, scroller?.current);
      }),
    );
  });
  useEffect(() => {
    if (!opened.section) return undefined;
    const timer = setTimeout(() => lead(), UNTIL_SETTLED);
    return () => clearTimeout(timer);
  }, [opened]);

  return {
    page,
    setPlace: (section: SectionKey, place: View | null) => void places.current.set(section, place),
  };
};

const Sections = ({ headWay = 0 }: Props) => {
  const view = useSections();
  const { page, setPlace } = useLeadToOpened(view, headWay);
  return (
    <View ref={page} style={styles.page}>
      <UseSavedData />
      {view.progress.map(({ section }) => {
        const Section = sectionViews[section];
        return (
          <View key={section} ref={(place) => setPlace(section, place)}>
            <Section />
          </View>
        );
      })}
    </View>
  );
};

/** Everything that one traveller is asked. What was typed stays until it is saved. */
export const PassengerForm = withForm<Props>({
  destroyOnUnmount: false,
  validate: (values) => passengerInfoValidation(values),
  isWarning: isPassportWarning,
})(Sections);

const styles = StyleSheet.create({
  page: { gap: 12, paddingBottom: 24 },
});
