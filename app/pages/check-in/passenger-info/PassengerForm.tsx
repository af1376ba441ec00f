import { memo, useEffect, useEffectEvent, useRef } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';

import { FormScrollView } from '#/components/form/engine/FormScrollView';
import { showField } from '#/components/form/engine/showField';
import { useFormController, withForm } from '#/components/form/engine/withForm';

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
const ROOM = 12;

/** Brings the section that was opened to the upper edge, and whoever asked for it to what is missing there. */
const useLeadToOpened = ({ opened }: SectionsView) => {
  const controller = useFormController();
  const scroller = useRef<ScrollView>(null);
  const page = useRef<View>(null);
  const places = useRef(new Map<SectionKey, View | null>());
  const offset = useRef(0);
  const isFirst = useRef(true);

  const lead = useEffectEvent(() => {
    const { section, leadsTo } = opened;
    const place = (section && places.current.get(section)) || null;
    place?.measureInWindow((_left, top) =>
      page.current?.measureInWindow((_pageLeft, pageTop) => {
        const y = Math.max(0, offset.current + top - pageTop - ROOM);
        // A field that gets the focus brings itself into view, from wherever the page stands by then.
        scroller.current?.scrollTo({ y, animated: !leadsTo });
        if (!leadsTo) return;
        const isLed = leadsTo === 'errors' ? controller.submit() : controller.focusFirstError();
        if (!isLed) showField(place, scroller.current);
      }),
    );
  });
  useEffect(() => {
    const wasFirst = isFirst.current;
    isFirst.current = false;
    if (!opened.section || wasFirst) return undefined;
    const timer = setTimeout(() => lead(), UNTIL_SETTLED);
    return () => clearTimeout(timer);
  }, [opened]);

  return {
    scroller,
    page,
    setPlace: (section: SectionKey, place: View | null) => void places.current.set(section, place),
    noteScroll: (y: number) => {
      offset.current = y;
    },
  };
};

const Sections = () => {
  const view = useSections();
  const { scroller, page, setPlace, noteScroll } = useLeadToOpened(view);
  return (
    <View ref={page} style={styles.page}>
      <FormScrollView
        ref={scroller}
        contentContainerStyle={styles.content}
        onScroll={({ nativeEvent }) => noteScroll(nativeEvent.contentOffset.y)}
        scrollEventThrottle={16}
      >
        <UseSavedData />
        {view.progress.map(({ section }) => {
          const Section = sectionViews[section];
          return (
            <View key={section} ref={(place) => setPlace(section, place)}>
              <Section />
            </View>
          );
        })}
      </FormScrollView>
    </View>
  );
};

/** Everything that one traveller is asked. What was typed stays until it is saved. */
export const PassengerForm = withForm({
  destroyOnUnmount: false,
  validate: (values) => passengerInfoValidation(values),
  isWarning: isPassportWarning,
})(Sections);

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { gap: 12, padding: 16, paddingBottom: 40 },
});
