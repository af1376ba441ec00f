import { memo, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { useFormScrollRef } from '#/components/form/engine/FormScrollView';
import { revealField } from '#/components/form/engine/revealField';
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
import { type SectionsState, useSections } from './SectionsContext';
import { SavedDataButton } from './SavedDataButton';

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
const SECTION_TOGGLE_DELAY_MS = 300;
/** Between the head and the first section, and between that and what was scrolled to. */
const FORM_TOP_PADDING = 16;
const SCROLL_MARGIN = 12;

interface Props {
  /** So far the page scrolls until its head has shrunk. */
  headerShrinkDistance?: number;
}

/** Brings the section that was opened to the upper edge, and whoever asked for it to what is missing there. */
const useScrollToOpenedSection = ({ opened }: SectionsState, headWay: number) => {
  const controller = useFormController();
  const scroller = useFormScrollRef();
  const page = useRef<View>(null);
  const places = useRef(new Map<SectionKey, View | null>());

  const lead = useEffectEvent(() => {
    const { section, focusTarget } = opened;
    const place = (section && places.current.get(section)) || null;
    place?.measureInWindow((_left, top) =>
      page.current?.measureInWindow((_pageLeft, pageTop) => {
        const y = Math.max(0, headWay + FORM_TOP_PADDING + top - pageTop - SCROLL_MARGIN);
        // A field that gets the focus brings itself into view, from wherever the page stands by then.
        scroller?.current?.scrollTo({ y, animated: !focusTarget });
        if (!focusTarget) return;
        const isLed = focusTarget === 'errors' ? controller.submit() : controller.focusFirstError();
        if (!isLed) revealField(place, scroller?.current);
      }),
    );
  });
  useEffect(() => {
    if (!opened.section) return undefined;
    const timer = setTimeout(() => lead(), SECTION_TOGGLE_DELAY_MS);
    return () => clearTimeout(timer);
  }, [opened]);

  return {
    page,
    setPlace: (section: SectionKey, place: View | null) => void places.current.set(section, place),
  };
};

const Sections = ({ headerShrinkDistance = 0 }: Props) => {
  const view = useSections();
  const { page, setPlace } = useScrollToOpenedSection(view, headerShrinkDistance);
  return (
    <View ref={page} style={styles.page}>
      <SavedDataButton />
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
